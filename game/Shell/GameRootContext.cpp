#include "game/Shell/GameRootContext.h"

#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

using operations::RealTimeOperationEvent;

GameRootContext::GameRootContext() { Map->Player = Player; }

void GameRootContext::SetEventListeners() {
  Listen(RealTimeOperationEvent::OperationFinished, &GameRootContext::OnOperationFinished);
  Listen(HardwareButtonEvents::Back, &GameRootContext::OnHardwareButtonBack);
}

void GameRootContext::OnOperationFinished() { SceneManager::Instance->ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually); }

void GameRootContext::OnHardwareButtonBack() { World::Quit(); }

}  // namespace vantor::shell
