#include "game/Shell/Startup/LoadSceneBehaviour.h"

#include "engine/Scene/World.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void LoadSceneBehaviour::OnStart() {
  if (LoadAdditive && WindowManager::Instance) {
    WindowManager::Instance->OpenWindow(SceneName);
  } else if (!LoadAdditive && SceneManager::Instance) {
    SceneManager::Instance->ChangeScene(SceneName);
  } else if (!World::LoadNow(SceneName, LoadAdditive ? LoadMode::Additive : LoadMode::Single)) {
    StartFailure::Reason = StartFailure::DescribeDamage();
    World::Quit();
  }
}

}  // namespace vantor::shell
