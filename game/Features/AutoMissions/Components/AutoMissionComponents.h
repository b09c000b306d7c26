#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Core/ServerTime.h"

namespace vantor::automissions {

struct AutoMissionComponent : EntityComponent {
  int ServerId = 0;       // the running game's id; 0 while it does not run
  std::string TypeId;     // "TITLE_AE_001"
  bool IsLocked = false;  // it is being discarded
  FIELDS(AutoMissionComponent, BASE(EntityComponent), ServerId, TypeId, IsLocked)
};

struct AutoMissionRewardComponent : EntityComponent {
  int ExperienceReward = 0;
  float BoosterFactor = 1;  // of the credits
  FIELDS(AutoMissionRewardComponent, BASE(EntityComponent), ExperienceReward, BoosterFactor)
};

struct AutoMissionTimingComponent : EntityComponent {
  int64_t FinishedTimestamp = 0;  // server time in milliseconds at which the mission or its discard ends
  bool Starting = false;          // the server has not confirmed the start yet
  bool Running = false;           // until its reward is claimed
  float TotalSeconds = 0;

  float GetRemainingSeconds() const { return static_cast<float>(ServerTime::GetSecondsUntil(FinishedTimestamp)); }
  FIELDS(AutoMissionTimingComponent, BASE(EntityComponent), FinishedTimestamp, Running, TotalSeconds)
};

// How long a discarded mission is not offered again.
struct AutoMissionBlockedComponent : EntityComponent {
  int64_t FinishedTimestamp = 0;  // server time in milliseconds
  float TotalSeconds = 0;
  FIELDS(AutoMissionBlockedComponent, BASE(EntityComponent), FinishedTimestamp, TotalSeconds)
};

}  // namespace vantor::automissions
