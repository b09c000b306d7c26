#pragma once
#include "game/Features/Achievements/Contexts/AchievementContext.h"

namespace vantor::achievements {

// All achievements with the player's points. It forwards events to them itself, so that its counts never lag behind.
class AchievementsContext : public GameContext {
 public:
  Collection<Ptr<AchievementContext>> Achievements;
  Property<int> AchievementPoints, TotalAchievementPoints;  // -1 and 0 without a player
  Property<int> CompletedAchievementsCount, TotalAchievementsCount, CollectibleCount;

  void PutCollectibleFirst();
  void DeInit() override;
  FIELDS(AchievementsContext, BASE(GameContext), Achievements, AchievementPoints, TotalAchievementPoints, CompletedAchievementsCount,
         TotalAchievementsCount, CollectibleCount)

 protected:
  void SetEventListeners() override;

 private:
  void OnInitialized(const core::GameEvent& event);
  void OnLevelsChanged();
  void OnProgressChanged(int levelEntityId);
  void ReadPoints(int playerEntityId);
  void UpdateCounts();
};

}  // namespace vantor::achievements
