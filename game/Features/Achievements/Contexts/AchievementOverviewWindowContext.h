#pragma once
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::achievements {

// The window with all achievements.
class AchievementOverviewWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "AchievementOverview";

  AchievementOverviewWindowContext() { IsFullscreen = true; }

  Ptr<AchievementsContext> Achievements;
  Ptr<player::PlayerStatusContext> Player;
  FIELDS(AchievementOverviewWindowContext, BASE(GameWindowContext), Achievements, Player)
};

}  // namespace vantor::achievements
