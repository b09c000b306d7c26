#include "game/Features/Conditions/Systems/PlayerConditionSubSystems.h"

#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::conditions {

using player::PlayerEvent;

void PlayerLevelConditionSubSystem::Init() {
  ConditionSubSystem::Init();
  Listen(PlayerEvent::PlayerAdded, &PlayerLevelConditionSubSystem::OnPlayerAdded);
  Listen(PlayerEvent::LevelChanged, &PlayerLevelConditionSubSystem::OnLevelChanged);
}

// During a visit, the conditions show what the host has reached. The way home makes up for it.
void PlayerLevelConditionSubSystem::OnLevelChanged(int entityId) {
  if (!visiting::Visit::IsOn && BaseSystem->IsPlayer(entityId, "[PlayerLevelConditionSubSystem.OnPlayerLevelChanged] ")) CheckConditions();
}

std::optional<int> PlayerLevelConditionSubSystem::GetValue(const PlayerLevelConditionComponent&) {
  return BaseSystem->Player ? std::optional(BaseSystem->Player->Experience->Level) : std::nullopt;
}

void CreditsConditionSubSystem::Init() {
  ConditionSubSystem::Init();
  Listen(currency::CurrencyEvent::GainedCreditsChanged, &CreditsConditionSubSystem::OnGainedCreditsChanged);
}

void CreditsConditionSubSystem::OnGainedCreditsChanged(int entityId) {
  if (BaseSystem->IsPlayer(entityId)) CheckConditions(true);
}

std::optional<int> CreditsConditionSubSystem::GetValue(const GainedCreditsConditionComponent&) {
  return BaseSystem->Player ? std::optional(BaseSystem->Player->Counters->GainedCredits) : std::nullopt;
}

}  // namespace vantor::conditions
