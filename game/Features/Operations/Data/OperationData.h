#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::automissions {
struct ServerUnitRequirement;
}
namespace vantor::backend::realtimeoperations {
enum class RealTimeEventType : int;
enum class OperationLooseCondition : int;
struct ServerRealTimeOperationObjective;
}  // namespace vantor::backend::realtimeoperations
namespace vantor::realtimeoperations {
enum class MedalType : int;
}

namespace vantor::operations {

// Everything but a defeat is a victory.
ENUM(MissionOutcome, Defeat, Victory, Bronze, Silver, Gold, Platin, Diamond)

// Which event may appear on the map.
ENUM(SpawnTypes, NEVER, NO_SPAWN, REGULAR, OKTOBERFEST_2018_ON, OKTOBERFEST_2018_OFF)

// One operation: shared by the map, the loading screen and the play, which all see each other's changes.
struct OperationData : Object {
  std::string ServerId;  // the event's identifier: "038_E"
  std::string MapName;
  std::string OperationType;  // "Event" or "Mission"
  backend::realtimeoperations::RealTimeEventType EventType{};
  std::string SpawnType;  // names of SpawnTypes, separated by "|"

  int AreaId = 0;
  int AreaSlotIndex = 0;  // -1 while it is not on the map
  int HQMin = 0, HQMax = 0;
  int Difficulty = 0;

  // Seconds that earn each medal, and what the player reached so far.
  int BonusTimeBronze = 0, BonusTimeSilver = 0, BonusTimeGold = 0, BonusTimePlatin = 0, BonusTimeDiamond = 0;
  float BestTime = 0;
  realtimeoperations::MedalType AchievedMedal{};
  int RepeatNumber = 0;
  int RepeatBonusLimit = 0, RepeatBonusFactor = 0;  // without a limit there is no bonus

  int MaxVehicles = 0, MaxShips = 0, MaxHelicopter = 0, MaxAirplanes = 0;
  std::vector<std::string> UnitsPreset;  // unit types that are there from the start
  std::vector<Ptr<backend::automissions::ServerUnitRequirement>> RequiredUnits;
  int ExpectedCosts = 0;  // of the required units, in credits

  std::string CameraStartPosition;
  std::vector<Ptr<backend::realtimeoperations::ServerRealTimeOperationObjective>> Objectives;
  std::vector<std::string> OperationTriggerEntityID;
  std::map<std::string, int> LooseConditions;  // with their limits
  backend::realtimeoperations::OperationLooseCondition ReasonForLoosing{};

  bool HasRepeatBonus() const { return RepeatBonusLimit > 0 && RepeatNumber + 1 >= RepeatBonusLimit; }  // for the next victory
};

// Unscaled, as the server gives it.
struct OperationReward : Object {
  int Credits = 0, EMeralds = 0;
  int Experience = 0;
  int OperationPoints = 0;
};

}  // namespace vantor::operations
