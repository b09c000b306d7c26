#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::achievements {

class AchievementRewardContext : public ui::GameEntityContext {
 public:
  Property<int> Credits, Emeralds, TYP, REP;
  Property<int> Experience, Points;
  Property<std::string> ItemTypeId;
  FIELDS(AchievementRewardContext, BASE(ui::GameEntityContext), Credits, Emeralds, TYP, REP, Experience, Points, ItemTypeId)
};

class AchievementLevelContext : public ui::GameEntityContext {
 public:
  Property<int> Value, TargetValue;
  Property<Ptr<AchievementRewardContext>> Reward;
  Property<bool> RewardRequestPressed;
  FIELDS(AchievementLevelContext, BASE(ui::GameEntityContext), Value, TargetValue, Reward, RewardRequestPressed)
};

struct AchievementStarContext : Context {
  Property<bool> Active;
  FIELDS(AchievementStarContext, BASE(Context), Active)
};

class AchievementContext : public ui::GameEntityContext {
 public:
  Property<std::string> TypeId;
  Property<int> Level, MaxLevel;
  Property<Ptr<AchievementLevelContext>> CurrentLevel;  // the next to earn; none when all are
  Collection<Ptr<AchievementStarContext>> Stars;
  Property<bool> VisitingPlayer;
  FIELDS(AchievementContext, BASE(ui::GameEntityContext), TypeId, Level, MaxLevel, CurrentLevel, Stars, VisitingPlayer)
};

class AchievementsContext : public GameContext {
 public:
  Collection<Ptr<AchievementContext>> Achievements;
  Property<int> AchievementPoints, TotalAchievementPoints;
  Property<int> CompletedAchievementsCount, TotalAchievementsCount, CollectibleCount;
  Property<bool> IsVisitingPlayer;
  FIELDS(AchievementsContext, BASE(GameContext), Achievements, AchievementPoints, TotalAchievementPoints, CompletedAchievementsCount,
         TotalAchievementsCount, CollectibleCount, IsVisitingPlayer)
};

}  // namespace vantor::achievements
