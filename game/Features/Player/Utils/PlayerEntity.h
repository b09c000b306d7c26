#pragma once
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::player {

// A component of the player's entity; null until the player is loaded.
template <class T>
Ptr<T> GetPlayerComponent() {
  const int player = PlayerStatusSystem::EntityId;
  return player == 0 ? nullptr : shell::GameBehaviour::Instance->GetGame()->EntityManager->GetComponent<T>(player);
}

// What an active booster multiplies the player's earnings by; 1 without one.
inline float GetBoosterFactor() {
  const auto booster = GetPlayerComponent<ExperienceBoostComponent>();
  return booster && booster->BoosterActive() ? booster->Factor : 1;
}

}  // namespace vantor::player
