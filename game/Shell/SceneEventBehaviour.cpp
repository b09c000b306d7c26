/*
 * Passes the scene manager's SceneChanged on to the game as SceneLoaded events. Names that arrive
 * without an event manager wait in openEvents until a game brings one.
 */
#include "game/Shell/SceneEventBehaviour.h"

#include "engine/Scene/World.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

void SceneEventBehaviour::Init() {
  if (SceneManager::Instance) SceneManager::Instance->SceneChanged.Add(this, &SceneEventBehaviour::OnSceneChanged);
  // The present scene loaded before the subscription, so it is reported here.
  OnSceneChanged(World::GetMainScene()->Name);
}

void SceneEventBehaviour::OnSceneChanged(const std::string& scene) {
  if (EventManager)
    EventManager->QueueEvent(SceneEvent::SceneLoaded, scene);
  else
    openEvents.push_back(scene);
}

void SceneEventBehaviour::OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) {
  EventManagerOperator::OnGameChanged(newGame, oldGame);
  // The list is emptied first, so each name is delivered once.
  if (EventManager)
    for (const auto& scene : std::exchange(openEvents, {})) OnSceneChanged(scene);
}

}  // namespace vantor::shell
