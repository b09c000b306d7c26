#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::conditions {

// A goal for the player, such as "counter.burns" 10 times. The component's exact class decides which subsystem evaluates it.
struct ConditionComponent : EntityComponent {
  std::string ConditionType;
  bool IsFulfilled = false;
  float Progress = 0;  // the current value divided by the target
  int TargetValue = 0;
  int CurrentValue = 0;
  std::string GameCenterId, GooglePlayId;  // the platform's achievement
  FIELDS(ConditionComponent, BASE(EntityComponent), ConditionType, IsFulfilled, Progress, TargetValue, CurrentValue,
         KEY(GameCenterId, "ConditionComponent.GameCenterID"), KEY(GooglePlayId, "ConditionComponent.GooglePlayID"))
};

struct PlayerLevelConditionComponent : ConditionComponent {
  FIELDS(PlayerLevelConditionComponent, BASE(ConditionComponent))
};

struct GainedCreditsConditionComponent : ConditionComponent {
  FIELDS(GainedCreditsConditionComponent, BASE(ConditionComponent))
};

struct FinishedResearchUpgradesConditionComponent : ConditionComponent {
  FIELDS(FinishedResearchUpgradesConditionComponent, BASE(ConditionComponent))
};

struct ConstructionLevelConditionComponent : ConditionComponent {
  std::string TypeId;  // the type whose level counts
  FIELDS(ConstructionLevelConditionComponent, BASE(ConditionComponent), TypeId)
};

}  // namespace vantor::conditions
