#pragma once
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::player {

// A component of the player's entity; null until the player is loaded.
template <class T>
Ptr<T> GetPlayerComponent() {
  const auto game = shell::GameBehaviour::Instance ? shell::GameBehaviour::Instance->GetGame() : nullptr;
  if (!game) return nullptr;
  const auto players = game->EntityManager->EntitiesWithComponent<PlayerNameComponent>();
  return players.empty() ? nullptr : game->EntityManager->GetComponent<T>(players.front());
}

}  // namespace vantor::player
