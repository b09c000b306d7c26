#include "game/Features/Achievements/Contexts/AchievementContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Components/AchievementComponents.h"
#include "game/Features/Achievements/Utils/AchievementTexts.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"

namespace vantor::achievements {

void AchievementContext::DeInit() {
  SetCurrentLevel(0);
  GameEntityContext::DeInit();
}

void AchievementContext::UpdateLevel() {
  const auto& levels = GetComponent<LevelsComponent>()->Levels;
  const auto next = std::ranges::find_if(
      levels, [this](int levelId) { return !EntityManager->GetComponent<AchievementLevelComponent>(levelId)->ClaimedReward; });
  const int claimed = static_cast<int>(next - levels.begin());
  if (claimed == Level && !Stars.IsEmpty()) return;

  if (CurrentLevel.Get()) Logger(this).LogInfo("[AchievementContext.UpdateLevel] Level Achievement Context alrady exists");
  TypeId = constructions::GetTypeId(*EntityManager, EntityId);
  Level = claimed;
  MaxLevel = static_cast<int>(levels.size());
  SetCurrentLevel(next == levels.end() ? 0 : *next);
  Present();
}

void AchievementContext::SetCurrentLevel(int levelEntityId) {
  if (CurrentLevel.Get()) CurrentLevel->DeInit();
  CurrentLevel = levelEntityId > 0 ? New<AchievementLevelContext>() : nullptr;
  if (!CurrentLevel.Get()) return;
  CurrentLevel->Init(EventManager, EntityManager, levelEntityId);
  CurrentLevel->Read();
}

void AchievementContext::OnProgressChanged(int levelEntityId) {
  if (!CurrentLevel.Get() || CurrentLevel->EntityId != levelEntityId) return;
  CurrentLevel->UpdateProgress();
  CheckCollectible();
}

void AchievementContext::Present() {
  while (Stars.GetCount() < MaxLevel) Stars.Add(New<AchievementStarContext>());
  for (int i = 0; i < MaxLevel; ++i) Stars[i]->Active = i < Level;
  Picture = AchievementTexts::GetPicture(TypeId);
  Name = AchievementTexts::GetName(TypeId);
  Description = CurrentLevel.Get() ? AchievementTexts::GetDescription(TypeId, CurrentLevel->TargetValue) : "";
  CheckCollectible();
}

void AchievementContext::CheckCollectible() {
  IsCollectible = CurrentLevel.Get() && CurrentLevel->Value.Get() >= CurrentLevel->TargetValue.Get();
}

}  // namespace vantor::achievements
