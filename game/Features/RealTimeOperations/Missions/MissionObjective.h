#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// A goal that a mission's script sets itself, worth bonus points.
class MissionObjective : public Objective {
 public:
  using Objective::Objective;

  std::string localizedStringKey;
  float BonusTime = 0;  // seconds of operation time within which it earns BonusTimePoints
  int BonusPoints = 0, BonusTimePoints = 0;
  bool AchievedBonus = false;  // the points have been awarded
  bool AchievedWithTimeBonus = false;

 protected:
  // The mission's script prepares its own targets.
  bool SetupEventObject(const Ptr<VantorBaseObject>&, const ObjectiveTarget&) override { return true; }
};

}  // namespace vantor::realtimeoperations
