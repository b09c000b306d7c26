#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::levelupinfo {

void LevelUpInfoContext::SetLevel(int level) {
  PlayerLevel = level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(level);
  HasParagonLevel = ParagonLevel > 0;

  const auto& types = GetBackend()->ConstructionTypes->GetConstructionTypes();
  const auto hq = std::ranges::find(types, "B_HQ", &backend::constructiontypes::ServerConstructionType::TypeId);
  const int next = GetBackend()->HqLevel->GetCurrentHQLevel() + 1;
  if (hq == types.end() || next > std::min<int>(std::ssize((*hq)->Levels), shell::GameBehaviour::Instance->GetMaxHQLevel())) return;
  NextHqLevel = next;
  RequiredLevel = (*hq)->Levels[static_cast<size_t>(next - 1)].RequiredPlayerLevel;
  CanUpgradeHq = level >= RequiredLevel;
  HqNeedsLevel = !CanUpgradeHq;
}

bool LevelUpInfoContext::IsOutdated() const { return player::GetPlayerComponent<player::ExperienceComponent>()->Level > PlayerLevel; }

static PerGame<int> knownHqLevel;  // the last one that the player was told he can upgrade to

// Only the first one has a sound.
void LevelUpInfoContext::OnShown() {
  CanUpgradeHq = CanUpgradeHq && NextHqLevel > knownHqLevel && TutorialState::Allows(Gate::Advice);
  static PerGame<bool> hasPlayedSound;
  if (!hasPlayedSound) GetEventManager()->QueueEvent(audio::SoundEffectEvents::PlayerLevelUp);
  hasPlayedSound = true;
}

// At every level: the first ones are reached during the tutorial, when nobody gives advice.
void LevelUpInfoContext::OnRead() {
  if (CanUpgradeHq) knownHqLevel = NextHqLevel;
  if (GetBackend()->HqLevel->GetCurrentHQLevel() == 1) GetEventManager()->QueueEvent(tutorial::OneTimeHintEvents::UpgradeHQ);
}

}  // namespace vantor::levelupinfo
