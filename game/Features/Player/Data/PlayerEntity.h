#pragma once
#include "game/Core/Game.h"
#include "game/Core/PerGame.h"
#include "game/Features/Player/Components/PlayerComponents.h"

namespace vantor::player {

// The entity that mirrors the server's record of the player.
struct PlayerEntity {
  static inline PerGame<int> Id{0};  // 0 until the player is loaded
};

// One of its components; null until the player is loaded.
template <class T>
Ptr<T> GetPlayerComponent() {
  return PlayerEntity::Id == 0 ? nullptr : core::Game::Current->EntityManager->GetComponent<T>(PlayerEntity::Id);
}

// What an active booster multiplies the player's earnings by; 1 without one.
inline float GetBoosterFactor() {
  const auto booster = GetPlayerComponent<ExperienceBoostComponent>();
  return booster && booster->BoosterActive() ? booster->Factor : 1;
}

}  // namespace vantor::player
