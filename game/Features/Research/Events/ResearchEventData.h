#pragma once
#include "game/Backend/Data/ServerUpgradeType.h"
#include "game/Core/RecordText.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::research {

struct CheckNoUpgradeRunningData : Object {
  Ptr<GameEvent> Action;  // queued when no research runs
};

struct AnotherUpgradeRunningData : Object {
  Ptr<GameEvent> Action;  // the action that had to wait
  int RunningUpgradeEntityId = 0;
};

struct UpgradeEventData : currency::CurrencyActionData {
  int EntityId = 0;  // the upgrade's entity, here and in the following records
};

struct FinishUpgradeData : Object {
  int EntityId = 0;
  Ptr<GameEvent> NextAction;  // queued once the server has confirmed; may be null
};

struct UpgradeAddedData : Object {
  int EntityId = 0;

  std::string ToText() const override { return core::RecordText({{"EntityId", EntityId}}); }
};

struct UpgradeFinishedData : Object {
  int EntityId = 0;
};

// What is known of a unit type's research.
struct UpgradeData : Object {
  std::string TypeId;
  Ptr<backend::research::ServerUpgradeType> UpgradeType;
  int CurrentLevelInt = 0;                                  // 0 while the player does not have the vehicle
  int FirstDisplayLevel = 0;                                // the displayed level at which the vehicle starts
  Ptr<backend::research::ServerUpgradeLevel> CurrentLevel;  // level 1 for 0
  Ptr<backend::research::ServerUpgradeLevel> InitialLevel, MaxLevel;
  Ptr<backend::research::ServerUpgradeLevel> CurrentUnitLevel;  // of the vehicle's crew; may be null

  // Of the vehicle with its crew, in credits.
  int GetCallInCost() const { return CurrentLevel->CallinCost + (CurrentUnitLevel ? CurrentUnitLevel->CallinCost : 0); }
};

struct AERewardFactorData : Object {
  std::string TypeId;
  float Factor = 0;  // multiplies the credits of automatic missions
};

}  // namespace vantor::research
