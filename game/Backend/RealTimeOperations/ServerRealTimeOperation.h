#pragma once
#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Backend/Data/OperationTypes.h"
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::backend::realtimeoperations {

struct ServerRealTimeOperationReward : Object {
  int Credits = 0;
  int EMeralds = 0;
  int Experience = 0;
  int OperationPoints = 0;
  FIELDS(ServerRealTimeOperationReward, Credits, EMeralds, Experience, OperationPoints)
};

// One operation as it is offered on one map.
struct ServerRealTimeOperation : Object {
  int ExpectedCosts = 0;
  int AreaId = 0;  // this and the next are set by the operation map
  int EntityId = 0;
  std::string MapName;
  int OperationAreaSlotIndex = 0;  // set by the operation map; -1 while it has no place
  std::string Name;
  std::string Desc;
  std::string CameraStartPosition;
  std::string SpawnType;  // names joined by "|"
  RealTimeEventType EventType = RealTimeEventType::Undefined;
  std::vector<std::string> Objectives;
  std::vector<std::string> UnitsPreset;       // unit types, repeated as often as they are needed
  Ptr<ServerRealTimeOperationReward> Reward;  // null for missions
  std::map<std::string, int> LooseConditions;
  OperationLooseCondition ReasonForLoosing = OperationLooseCondition::NONE;
  std::vector<automissions::ServerUnitRequirement> RequiredUnits;
  std::vector<automissions::ServerMinimalNeededUnits> NeededUnits;
  std::string ServerId;
  int BonusTimeBronze = 0;  // the time limit for the medal, in seconds
  int BonusTimeSilver = 0;
  int BonusTimeGold = 0;
  int BonusTimePlatinum = 0;
  int BonusTimeDiamond = 0;
  int HQMin = 0;
  int HQMax = 0;
  int RepeatBonusLimit = 0;
  int RepeatBonusFactor = 0;
  int MaxVehicles = 0;
  int MaxShips = 0;
  int MaxHelicopter = 0;
  int MaxAirplanes = 0;
  FIELDS(ServerRealTimeOperation, ExpectedCosts, AreaId, EntityId, MapName, OperationAreaSlotIndex, Name, Desc, CameraStartPosition,
         SpawnType, EventType, Objectives, UnitsPreset, Reward, LooseConditions, ReasonForLoosing, RequiredUnits, NeededUnits, ServerId,
         BonusTimeBronze, BonusTimeSilver, BonusTimeGold, BonusTimePlatinum, BonusTimeDiamond, HQMin, HQMax, RepeatBonusLimit,
         RepeatBonusFactor, MaxVehicles, MaxShips, MaxHelicopter, MaxAirplanes)
};

struct ServerRealTimeMission : ServerRealTimeOperation {
  operations::MissionOutcome BestOutcome = operations::MissionOutcome::Defeat;
  int Highscore = 0;
  std::vector<std::string> RequiredCompletedOperations;
  std::vector<ServerRealTimeOperationReward> TierRewards;  // bronze, silver, gold; empty if the area has no mission
  FIELDS(ServerRealTimeMission, BASE(ServerRealTimeOperation), BestOutcome, Highscore, RequiredCompletedOperations, TierRewards)
};

struct ServerRealTimeOperationArea : Object {
  std::vector<Ptr<ServerRealTimeOperation>> Events;
  Ptr<ServerRealTimeMission> Mission;  // never null
  int ServerId = 0;
  std::string AreaName;  // the map's name
  FIELDS(ServerRealTimeOperationArea, Events, Mission, ServerId, AreaName)
};

struct ServerRealTimeOperationObjective : Object {
  struct Target : Object {
    struct TargetValue : Object {
      std::string ValueId;
      std::string Value;
      FIELDS(TargetValue, ValueId, Value)
    };

    std::string UsedEventGroup;
    std::string TargetName;
    TargetTypes Type = TargetTypes::Person;
    std::vector<realtimeoperations::TargetStates> TargetStates;  // at least one
    std::vector<TargetValue> TargetValues;
    FIELDS(Target, UsedEventGroup, TargetName, Type, TargetStates, TargetValues)
  };

  std::string Identifer;
  std::string OperationTrigger;
  std::vector<std::string> EventGroups;
  std::vector<Ptr<Target>> Targets;
  FIELDS(ServerRealTimeOperationObjective, Identifer, OperationTrigger, EventGroups, Targets)
};

// The event slots of one area, kept in the player registry's "area_events".
struct ServerRealTimeAreaEvent : Object {
  struct EventValues : Object {
    int EventSlot = 0;            // -1 if cleared
    std::string EventIdentifier;  // "-" if cleared
    int EventDifficulty = 0;
    bool IsActive = false;
    FIELDS(EventValues, EventSlot, EventIdentifier, EventDifficulty, IsActive)
  };

  int AreaIdentifier = 0;
  std::vector<EventValues> Events;
  FIELDS(ServerRealTimeAreaEvent, AreaIdentifier, Events)
};

}  // namespace vantor::backend::realtimeoperations
