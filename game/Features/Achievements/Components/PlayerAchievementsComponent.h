#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::achievements {

struct PlayerAchievementsComponent : EntityComponent {
  int AchievementPoints = 0;
  int TotalAchievementPoints = 0;  // the maximum reachable
  FIELDS(PlayerAchievementsComponent, BASE(EntityComponent), AchievementPoints, TotalAchievementPoints)
};

}  // namespace vantor::achievements
