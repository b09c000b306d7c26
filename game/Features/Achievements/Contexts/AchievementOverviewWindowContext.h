#pragma once
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::achievements {

// The window with all achievements.
class AchievementOverviewWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "AchievementOverview";

  AchievementOverviewWindowContext() { IsFullscreen = true; }

  Ptr<AchievementsContext> Achievements;
  FIELDS(AchievementOverviewWindowContext, BASE(GameWindowContext), Achievements)
};

}  // namespace vantor::achievements
