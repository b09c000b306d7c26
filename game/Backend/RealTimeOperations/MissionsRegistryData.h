#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::realtimeoperations {

// One operation in the game registry's "missions"; it may be offered on several maps.
struct MissionsRegistryData : Object {
  struct LooseCondition : Object {
    std::string ValueID;  // the name of an OperationLooseCondition
    int Value = 0;
    FIELDS(LooseCondition, KEY(ValueID, "valueID"), KEY(Value, "value"))
  };

  struct UnitData : Object {
    int Count = 0;
    std::string TypeId;
    FIELDS(UnitData, KEY(Count, "number_of_units"), KEY(TypeId, "identifier"))
  };

  struct MinUnitData : Object {
    int Count = 0;
    std::string TypeId;
    FIELDS(MinUnitData, KEY(Count, "min_number_of_units"), KEY(TypeId, "identifier"))
  };

  struct MedalData : Object {
    std::string Level;
    int MaxTime = 0;  // seconds
    int MinDifficulty = 0;
    FIELDS(MedalData, KEY(Level, "level"), KEY(MaxTime, "max_time"), KEY(MinDifficulty, "min_difficulty"))
  };

  struct RewardData : Object {
    static constexpr const char* LevelBronze = "bronze";
    static constexpr const char* LevelSilver = "silver";
    static constexpr const char* LevelGold = "gold";
    static constexpr const char* LevelAll = "all";
    static constexpr const char* RewardTypeCredits = "coins";
    static constexpr const char* RewardTypeEmeralds = "emeralds";
    static constexpr const char* RewardTypeExperience = "exp";
    static constexpr const char* RewardTypeOperationPoints = "op";

    std::string Level;
    int Amount = 0;
    std::string Type;
    FIELDS(RewardData, Level, Amount, Type)
  };

  std::string MissionId;
  std::string MI_CallCost_StandardUnitsFactor;
  std::string MissionType;  // "event", or a mission
  std::string SpawnType;    // names joined by "|"
  std::string EventType;
  int MaxVehicles = 0;
  int MaxShips = 0;
  int MaxHelicopter = 0;
  int MaxAirplanes = 0;
  int HQMin = 0;
  int HQMax = 0;
  int RepeatBonusLimit = 0;
  int RepeatBonusFactor = 0;
  std::vector<UnitData> RequiredUnits;
  std::vector<MinUnitData> MinUnits;
  std::vector<RewardData> Rewards;
  std::string MissionName;
  std::string MissionDesc;
  std::vector<std::string> MapName;
  int ExpectedCost = 0;
  std::vector<std::string> Objectives;
  std::string CameraStartPosition;
  std::vector<LooseCondition> LooseConditions;
  std::vector<MedalData> Medals;
  FIELDS(MissionsRegistryData, KEY(MissionId, "identifier"), MI_CallCost_StandardUnitsFactor, KEY(MissionType, "mission_type"),
         KEY(SpawnType, "spawn_type"), KEY(EventType, "event_type"), KEY(MaxVehicles, "max_vehicle"), KEY(MaxShips, "max_ships"),
         KEY(MaxHelicopter, "max_helicopter"), KEY(MaxAirplanes, "max_airplanes"), KEY(HQMin, "HQ_MIN"), KEY(HQMax, "HQ_MAX"),
         KEY(RepeatBonusLimit, "repeat_bonus_limit"), KEY(RepeatBonusFactor, "repeat_bonus_factor"), KEY(RequiredUnits, "forces"),
         KEY(MinUnits, "min_forces"), KEY(Rewards, "event_rewards"), KEY(MissionName, "mission_name"), KEY(MissionDesc, "mission_desc"),
         KEY(MapName, "map_names"), KEY(ExpectedCost, "expected_cost"), KEY(Objectives, "objectives"),
         KEY(CameraStartPosition, "camera_start_position"), KEY(LooseConditions, "looseCondition"), KEY(Medals, "medals"))
};

// One objective in the game registry's "objectives".
struct ObjectivesRegistryData : Object {
  struct EventGroup : Object {
    std::string TargetName;
    FIELDS(EventGroup, KEY(TargetName, "target_name"))
  };

  struct TargetValue : Object {
    std::string ValueID;
    std::string Value;
    FIELDS(TargetValue, KEY(ValueID, "target_value_id"), KEY(Value, "target_value"))
  };

  struct Target : Object {
    std::string Name;
    std::string Type;
    std::vector<std::string> TargetStates;
    std::vector<TargetValue> TargetValues;
    FIELDS(Target, KEY(Name, "target_name"), KEY(Type, "target_type"), KEY(TargetStates, "target_state"),
           KEY(TargetValues, "target_values"))
  };

  std::string ObjectiveId;
  std::string Type;
  std::string OpeartionTrigger;
  std::vector<EventGroup> EventGroups;
  std::vector<Target> Targets;
  FIELDS(ObjectivesRegistryData, KEY(ObjectiveId, "identifier"), KEY(Type, "type"), KEY(OpeartionTrigger, "trigger"),
         KEY(EventGroups, "event_group"), KEY(Targets, "targets"))
};

}  // namespace vantor::backend::realtimeoperations
