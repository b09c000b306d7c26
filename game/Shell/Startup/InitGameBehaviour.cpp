#include "game/Shell/Startup/InitGameBehaviour.h"

#include "engine/Scene/World.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"

namespace vantor::shell {

void InitGameBehaviour::OnStart() try {
  GameBehaviour::Instance->StartGame();
  const auto scenes = SceneManager::Instance.Lock();
  scenes->LoadingScreenManager->SetupForLoadingHQ();
  scenes->ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually);
} catch (const std::exception& error) {
  StartFailure::Reason = error.what();
  StartFailure::WasShown = false;
  World::Quit();
}

}  // namespace vantor::shell
