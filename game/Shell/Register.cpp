#include "game/Shell/Register.h"

#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneEventBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/DontDestroyOnLoadBehaviour.h"
#include "game/Shell/Startup/InitGameBehaviour.h"
#include "game/Shell/Startup/LoadSceneBehaviour.h"
#include "game/Shell/Startup/RestartLogic.h"
#include "game/Shell/Systems.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void Register() {
  Types::Register<DontDestroyOnLoadBehaviour>();
  Types::Register<EntityGameObjectMap>();
  Types::Register<GameBehaviour>();
  Types::Register<GameContextBehaviour>();
  Types::Register<InitGameBehaviour>();
  Types::Register<LoadingScreenManager>();
  Types::Register<LoadSceneBehaviour>();
  Types::Register<RestartLogic>();
  Types::Register<SceneEventBehaviour>();
  Types::Register<SceneManager>();
  Types::Register<SceneRoot>();
  Types::Register<WindowManager>();
  Types::Register<WindowRoot>();
  Systems::Register<LoadingSystem>();
}

void ResetStatics() { LoadingSystem::ResetStatics(); }

}  // namespace vantor::shell
