#include "game/Shell/Startup/InitGameBehaviour.h"

#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

void InitGameBehaviour::OnStart() {
  GameBehaviour::Instance->StartGame();
  const auto scenes = SceneManager::Instance.Lock();
  scenes->LoadingScreenManager->SetupForLoadingHQ();
  scenes->ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually);
}

}  // namespace vantor::shell
