#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::achievements {

// What a level of an achievement gives.
class AchievementRewardContext : public ui::GameEntityContext {
 public:
  Property<int> Credits, Emeralds, TYP, REP;
  Property<int> Experience, Points;
  Property<std::string> ItemTypeId;

  void Read();
  FIELDS(AchievementRewardContext, BASE(ui::GameEntityContext), Credits, Emeralds, TYP, REP, Experience, Points, ItemTypeId)
};

class AchievementLevelContext : public ui::GameEntityContext {
 public:
  Property<int> Value, TargetValue;
  Property<Ptr<AchievementRewardContext>> Reward;
  Property<bool> RewardRequestPressed;

  void Read(bool isVisiting);
  void ClaimReward();
  FIELDS(AchievementLevelContext, BASE(ui::GameEntityContext), Value, TargetValue, Reward, RewardRequestPressed, ClaimReward)
};

struct AchievementStarContext : Context {
  Property<bool> Active;
  FIELDS(AchievementStarContext, BASE(Context), Active)
};

class AchievementContext : public ui::GameEntityContext {
 public:
  Property<std::string> TypeId, Name, Description;
  Property<int> Level, MaxLevel;
  Property<Ptr<AchievementLevelContext>> CurrentLevel;  // the next to earn; none when all are
  Collection<Ptr<AchievementStarContext>> Stars;
  Property<bool> VisitingPlayer, IsCollectible;

  void Read();
  void Localize();
  FIELDS(AchievementContext, BASE(ui::GameEntityContext), TypeId, Level, MaxLevel, CurrentLevel, Stars, VisitingPlayer, Name, Description,
         IsCollectible)
};

class AchievementsContext : public GameContext {
 public:
  Collection<Ptr<AchievementContext>> Achievements;
  Property<int> AchievementPoints, TotalAchievementPoints;
  Property<int> CompletedAchievementsCount, TotalAchievementsCount, CollectibleCount;
  Property<bool> IsVisitingPlayer;

  void Refresh();  // with the texts, in the current language
  FIELDS(AchievementsContext, BASE(GameContext), Achievements, AchievementPoints, TotalAchievementPoints, CompletedAchievementsCount,
         TotalAchievementsCount, CollectibleCount, IsVisitingPlayer)

 protected:
  void SetEventListeners() override;

 private:
  void OnInitialized(const core::GameEvent& event);
  void OnGrantFinished();
  void OnVisitingPlayer() { IsVisitingPlayer = true; }
  void OnLeavingPlayer() { IsVisitingPlayer = false; }
  void ReadPoints(int playerEntityId);
  void UpdateCounts();
};

}  // namespace vantor::achievements
