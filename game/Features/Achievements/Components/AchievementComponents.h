#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::achievements {

// Marks an achievement.
struct AchievementComponent : EntityComponent {
  FIELDS(AchievementComponent, BASE(EntityComponent))
};

struct LevelsComponent : EntityComponent {
  std::vector<int> Levels;  // the level entities
  int Level = 0;            // how many are fulfilled

  int GetMaxLevel() const { return static_cast<int>(Levels.size()); }
  // The next level to reach; 0 if there is none.
  int GetLevelEntityId() const { return Level >= 0 && Level < GetMaxLevel() ? Levels[static_cast<size_t>(Level)] : 0; }
  FIELDS(LevelsComponent, BASE(EntityComponent), Levels, Level)
};

struct AchievementLevelComponent : EntityComponent {
  int Reward = 0;  // the reward's entity; 0 for none
  bool ClaimedReward = false;
  FIELDS(AchievementLevelComponent, BASE(EntityComponent), Reward, ClaimedReward)
};

// A level's reward other than currency.
struct AchievementRewardComponent : EntityComponent {
  int Experience = 0;
  std::string ItemTypeId;
  int Points = 0;
  FIELDS(AchievementRewardComponent, BASE(EntityComponent), Experience, ItemTypeId, Points)
};

}  // namespace vantor::achievements
