#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::levelupinfo {

void LevelUpInfoContext::SetLevel(int level) {
  PlayerLevel = level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(level);
  HasParagonLevel = ParagonLevel > 0;
}

bool LevelUpInfoContext::IsOutdated() const { return player::GetPlayerComponent<player::ExperienceComponent>()->Level > PlayerLevel; }

static PerGame<int> knownHqLevel;  // the last one that the player was told he can upgrade to

// The headquarters may have grown while the card was waiting.
void LevelUpInfoContext::DescribeNextHqLevel() {
  const auto map = shell::FindModel<constructions::MapContext>();
  const auto hq = map ? map->GetConstruction(GetBackend()->ConstructionTypes->GetHeadquarterTypeId()) : nullptr;
  if (!hq || !hq->HasFurtherLevel()) return;
  NextHqLevel = hq->Level + 1;
  RequiredLevel = hq->Upgrade->RequiredPlayerLevel;
  HqNeedsLevel = PlayerLevel < RequiredLevel;
  CanUpgradeHq = hq->IsUpgradable() && NextHqLevel > knownHqLevel && TutorialState::Allows(Gate::Advice);
}

// Only the first one has a sound.
void LevelUpInfoContext::OnShown() {
  DescribeNextHqLevel();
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
