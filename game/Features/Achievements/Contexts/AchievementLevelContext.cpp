#include "game/Features/Achievements/Contexts/AchievementLevelContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Achievements/Platforms/IPlatformAchievements.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::achievements {

void AchievementRewardContext::Read() {
  const auto& reward = *GetComponent<AchievementRewardComponent>();
  ItemTypeId = reward.ItemTypeId;
  Experience = reward.Experience;
  Points = reward.Points;
  const auto& money = *GetComponent<currency::CurrencyComponent>();
  Credits = money.Credits;
  Emeralds = money.EMeralds;
  TYP = money.TYP;
  REP = money.REP;
}

void AchievementLevelContext::SetEventListeners() {
  ListenFor(EntityId, AchievementAction::ClaimReward, &AchievementLevelContext::OnClaimReward);
  ListenFor(EntityId, AchievementEvent::GrantAchievementFinished, &AchievementLevelContext::OnGrantFinished);
}

void AchievementLevelContext::Read() {
  if (const int rewardId = GetComponent<AchievementLevelComponent>()->Reward) {
    const auto reward = AddSubContext<AchievementRewardContext>();
    reward->Init(EventManager, EntityManager, rewardId);
    reward->Read();
    Reward = reward;
  }
  TargetValue = GetComponent<conditions::ConditionComponent>(true)->TargetValue;
  UpdateProgress();
}

static void ReportToPlatform(IPlatformAchievements& platform, const conditions::ConditionComponent& condition) {
  const auto& id = condition.GooglePlayId;
  const auto known = platform.Find(id);
  if (!known) {
    return Logger<AchievementLevelContext>().LogError("Could not retrieve achievement '{0}' (GameCenter ID is '{1}') from google play", id,
                                                      condition.GameCenterId);
  }
  if (known->State == PlatformAchievementState::Unlocked) return;
  if (known->State == PlatformAchievementState::Hidden) platform.Reveal(id);
  if (known->TotalSteps > 0)
    platform.SetSteps(id, static_cast<int>(std::lround(condition.Progress * static_cast<float>(known->TotalSteps))));
  if (condition.Progress >= 1) platform.Unlock(id);
}

void AchievementLevelContext::UpdateProgress() {
  if (visiting::Visit::IsOn) return;
  const auto& condition = *GetComponent<conditions::ConditionComponent>(true);
  Value = condition.CurrentValue;
  const auto& platform = IPlatformAchievements::Instance;
  if (platform && condition.Progress > 0 && platform->IsConnected()) ReportToPlatform(*platform, condition);
}

void AchievementLevelContext::ClaimReward() {
  if (RewardRequestPressed) return;
  currency::CreditLimit::Collect(Reward.Get() ? Reward->Credits.Get() : 0, NewEvent(AchievementAction::ClaimReward, EntityId));
}

}  // namespace vantor::achievements
