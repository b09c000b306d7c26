#include "game/Features/Achievements/Contexts/AchievementsContext.h"

#include "game/Core/Localization.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/Constructions/Utils/ConstructionEntity.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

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

void AchievementLevelContext::Read(bool isVisiting) {
  const auto& condition = *GetComponent<conditions::ConditionComponent>(true);
  TargetValue = condition.TargetValue;
  if (!isVisiting) Value = condition.CurrentValue;
  const int rewardId = GetComponent<AchievementLevelComponent>()->Reward;
  if (rewardId == 0 || Reward.Get()) return;
  const auto reward = New<AchievementRewardContext>();
  reward->Init(EventManager, EntityManager, rewardId);
  reward->Read();
  Reward = reward;
}

void AchievementLevelContext::ClaimReward() {
  if (RewardRequestPressed) return;
  RewardRequestPressed = true;
  EventManager->QueueEvent(AchievementAction::ClaimReward, EntityId);
}

void AchievementContext::Read() {
  const auto& levels = GetComponent<LevelsComponent>()->Levels;
  const auto next = std::ranges::find_if(
      levels, [this](int levelId) { return !EntityManager->GetComponent<AchievementLevelComponent>(levelId)->ClaimedReward; });
  const int claimed = static_cast<int>(next - levels.begin());
  if (claimed != Level || Stars.IsEmpty()) {
    TypeId = constructions::GetTypeId(*EntityManager, EntityId);
    Level = claimed;
    MaxLevel = static_cast<int>(levels.size());
    Stars.Clear();
    for (int i = 0; i < MaxLevel; ++i) {
      const auto star = New<AchievementStarContext>();
      star->Active = i < claimed;
      Stars.Add(star);
    }
    CurrentLevel = next == levels.end() ? nullptr : New<AchievementLevelContext>();
    if (CurrentLevel.Get()) CurrentLevel->Init(EventManager, EntityManager, *next);
  }
  const auto& level = CurrentLevel.Get();
  if (level) level->Read(VisitingPlayer);
  IsCollectible = level && level->Value.Get() >= level->TargetValue.Get();
}

void AchievementContext::Localize() {
  const auto key = "Achievement." + TypeId.Get();
  Name = Localization::Get(key + ".Name");
  Description = CurrentLevel.Get() ? Localization::Format(key + ".Description", CurrentLevel->TargetValue.Get()) : std::string();
}

void AchievementsContext::SetEventListeners() {
  Listen(AchievementEvent::Initialized, &AchievementsContext::OnInitialized);
  Listen(AchievementEvent::LevelChanged, &AchievementsContext::UpdateCounts);
  Listen(AchievementEvent::ProgressChanged, &AchievementsContext::UpdateCounts);
  Listen(AchievementEvent::RewardClaimed, &AchievementsContext::Refresh);
  Listen(AchievementEvent::GrantAchievementFinished, &AchievementsContext::OnGrantFinished);
  Listen(AchievementEvent::AchievementPointsChanged, &AchievementsContext::ReadPoints);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &AchievementsContext::OnVisitingPlayer);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &AchievementsContext::OnLeavingPlayer);
}

void AchievementsContext::OnInitialized(const core::GameEvent& event) {
  Achievements.Clear();
  const auto data = event.CastEventDataAllowNull<Ptr<InitializedData>>();
  if (!data) return;
  for (const int entityId : data->Achievements) {
    const auto achievement = New<AchievementContext>();
    achievement->VisitingPlayer = IsVisitingPlayer.Get();
    achievement->Init(EventManager, EntityManager, entityId);
    Achievements.Add(achievement);
  }
  ReadPoints(data->PlayerEntityId);
  UpdateCounts();
}

void AchievementsContext::ReadPoints(int playerEntityId) {
  const auto player = playerEntityId > 0 ? EntityManager->GetComponent<PlayerAchievementsComponent>(playerEntityId) : nullptr;
  AchievementPoints = player ? player->AchievementPoints : -1;
  TotalAchievementPoints = player ? player->TotalAchievementPoints : 0;
}

void AchievementsContext::UpdateCounts() {
  int claimed = 0, total = 0, collectible = 0;
  for (const auto& achievement : Achievements) {
    achievement->Read();
    claimed += achievement->Level;
    total += achievement->MaxLevel;
    if (achievement->IsCollectible) ++collectible;
  }
  CompletedAchievementsCount = claimed + collectible;
  TotalAchievementsCount = total;
  CollectibleCount = collectible;
  EventManager->QueueEvent(AchievementEvent::UpdateCollectibleAchievementCount, collectible);
}

void AchievementsContext::Refresh() {
  UpdateCounts();
  for (const auto& achievement : Achievements) achievement->Localize();
}

void AchievementsContext::OnGrantFinished() {
  for (const auto& achievement : Achievements)
    if (achievement->CurrentLevel.Get()) achievement->CurrentLevel->RewardRequestPressed = false;
}

}  // namespace vantor::achievements
