#pragma once
#include "game/Features/Achievements/Contexts/AchievementOverviewWindowContext.h"

namespace vantor::achievements {

// Sample data for laying the overview out without a game.
class DummyAchievementOverviewWindowContext : public AchievementOverviewWindowContext {
 public:
  DummyAchievementOverviewWindowContext();
  FIELDS(DummyAchievementOverviewWindowContext, BASE(AchievementOverviewWindowContext))
};

}  // namespace vantor::achievements
