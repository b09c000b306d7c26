#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::achievements {

struct PlayerAchievementsComponent : EntityComponent {
  int AchievementPoints = 0;
  int TotalAchievementPoints = 0;  // that can be reached
  FIELDS(PlayerAchievementsComponent, BASE(EntityComponent), AchievementPoints, TotalAchievementPoints)
};

}  // namespace vantor::achievements
