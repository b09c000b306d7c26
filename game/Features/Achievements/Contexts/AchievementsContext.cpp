#include "game/Features/Achievements/Contexts/AchievementsContext.h"

#include "game/Core/CollectionUtils.h"
#include "game/Features/Achievements/Components/PlayerAchievementsComponent.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"

namespace vantor::achievements {

void AchievementsContext::SetEventListeners() {
  Listen(AchievementEvent::Initialized, &AchievementsContext::OnInitialized);
  Listen(AchievementEvent::LevelChanged, &AchievementsContext::OnLevelsChanged);
  Listen(AchievementEvent::RewardClaimed, &AchievementsContext::OnLevelsChanged);
  Listen(AchievementEvent::ProgressChanged, &AchievementsContext::OnProgressChanged);
  Listen(AchievementEvent::AchievementPointsChanged, &AchievementsContext::ReadPoints);
}

void AchievementsContext::DeInit() {
  core::ClearAndDeInit(Achievements);
  GameContext::DeInit();
}

void AchievementsContext::OnInitialized(const core::GameEvent& event) {
  core::ClearAndDeInit(Achievements);
  const auto data = event.CastEventDataAllowNull<Ptr<InitializedData>>();
  if (!data) return;
  for (const int entityId : data->Achievements) {
    const auto achievement = New<AchievementContext>();
    achievement->Init(EventManager, EntityManager, entityId);
    achievement->UpdateLevel();
    Achievements.Add(achievement);
  }
  ReadPoints(data->PlayerEntityId);
  UpdateCounts();
}

void AchievementsContext::PutCollectibleFirst() {
  int first = 0;
  for (int i = 0; i < Achievements.GetCount(); ++i) {
    const auto achievement = Achievements[i];
    if (!achievement->IsCollectible) continue;
    Achievements.RemoveAt(i);
    Achievements.Insert(first++, achievement);
  }
}

void AchievementsContext::OnLevelsChanged() {
  for (const auto& achievement : Achievements) achievement->UpdateLevel();
  UpdateCounts();
}

void AchievementsContext::OnProgressChanged(int levelEntityId) {
  for (const auto& achievement : Achievements) achievement->OnProgressChanged(levelEntityId);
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
    claimed += achievement->Level;
    total += achievement->MaxLevel;
    if (achievement->IsCollectible) ++collectible;
  }
  CompletedAchievementsCount = claimed + collectible;
  TotalAchievementsCount = total;
  CollectibleCount = collectible;
  EventManager->QueueEvent(AchievementEvent::UpdateCollectibleAchievementCount, collectible);
}

}  // namespace vantor::achievements
