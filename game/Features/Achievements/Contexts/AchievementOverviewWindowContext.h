#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::player {
class PlayerStatusContext;
}

namespace vantor::achievements {

// The window with all achievements.
class AchievementOverviewWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "AchievementOverview";

  AchievementOverviewWindowContext();
  ~AchievementOverviewWindowContext() override;

  Ptr<AchievementsContext> Achievements;
  Ptr<player::PlayerStatusContext> Player;
  FIELDS_IN_SOURCE(AchievementOverviewWindowContext)
};

}  // namespace vantor::achievements
