#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::achievements {

// The reward for a level of an achievement.
class AchievementRewardContext : public ui::GameEntityContext {
 public:
  Property<int> Credits, Emeralds, TYP, REP;
  Property<int> Experience, Points;
  Property<std::string> ItemTypeId;

  void Read();
  FIELDS(AchievementRewardContext, BASE(ui::GameEntityContext), Credits, Emeralds, TYP, REP, Experience, Points, ItemTypeId)
};

// The level of an achievement whose reward is the next to earn. It also keeps the device's game service in step with its progress.
class AchievementLevelContext : public ui::GameEntityContext {
 public:
  Property<int> Value, TargetValue;
  Property<Ptr<AchievementRewardContext>> Reward;  // null if it has none
  Property<bool> RewardRequestPressed;

  void Read();
  void UpdateProgress();
  void ClaimReward();
  FIELDS(AchievementLevelContext, BASE(ui::GameEntityContext), Value, TargetValue, Reward, RewardRequestPressed, ClaimReward)

 protected:
  void SetEventListeners() override;

 private:
  void OnClaimReward() { RewardRequestPressed = true; }
  void OnGrantFinished() { RewardRequestPressed = false; }
};

}  // namespace vantor::achievements
