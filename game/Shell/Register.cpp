/*
 * Announces the shell's behaviours, contexts and systems to the registries of types and systems,
 * then sets up what exists once for the program: the backend frontend and the quality level.
 * Register creates none of the listed types itself, apart from the frontend.
 */
#include "game/Shell/Register.h"

#include "game/Core/Systems.h"
#include "game/Shell/Announcements.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/BackendFrontend.h"
#include "game/Shell/Checks/BackendSettingsSystem.h"
#include "game/Shell/Checks/DeepLinkSystem.h"
#include "game/Shell/Checks/DeviceSupportSystem.h"
#include "game/Shell/Checks/VersionCheckSystem.h"
#include "game/Shell/DebugErrorWindowContext.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/Loading/ChildSwitch.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/Logging/GameLogBehaviour.h"
#include "game/Shell/Quality/BenchmarkSystem.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/Quality/QualityTagComponent.h"
#include "game/Shell/SceneEventBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Settings/GameConfigurationBehaviour.h"
#include "game/Shell/Settings/VersionNumberBehaviour.h"
#include "game/Shell/Startup/BackendGameConnector.h"
#include "game/Shell/Startup/ClientVersionGameConnector.h"
#include "game/Shell/Startup/DontDestroyOnLoadBehaviour.h"
#include "game/Shell/Startup/InitGameBehaviour.h"
#include "game/Shell/Startup/LoadSceneBehaviour.h"
#include "game/Shell/Startup/RestartLogic.h"
#include "game/Shell/Startup/StartGameBehaviour.h"
#include "game/Shell/Startup/StartRootScene.h"
#include "game/Shell/Storage/CloudStorage.h"
#include "game/Shell/Storage/StorageBehaviour.h"
#include "game/Shell/WaitingForServerSystem.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void Register() {
  // These lists are kept by hand: a new behaviour of the shell is not registered until it is named
  // in one of them.
  Types::Register<GameBehaviour, GameContextBehaviour, SceneManager, SceneRoot, SceneEventBehaviour, WindowManager, WindowRoot,
                  LoadingScreenManager, ChildSwitch, EntityGameObjectMap, ApplicationPauseBehavior, QualityTagComponent,
                  SilenceWhileShown>();
  Types::Register<CloudStorage, StorageBehaviour, GameConfigurationBehaviour, GameLogBehaviour, InitGameBehaviour, LoadSceneBehaviour,
                  StartRootScene, DontDestroyOnLoadBehaviour, BuildNumberBehaviour, BackendGameConnector, ClientVersionGameConnector,
                  RestartLogic, StartGameBehaviour, VersionNumberBehaviour>();
  Types::Register<LoadingScreenContext, IntroVideoContext, WaitingForServerWindowContext, DebugErrorWindowContext>();
  // Systems have a registry of their own. Registering BenchmarkSystem measures nothing yet: it
  // listens for StartBenchmark from its Init on.
  Systems::Register<LoadingSystem, DeepLinkSystem, DeviceSupportSystem, BackendSettingsSystem, BenchmarkSystem, VersionCheckSystem,
                    WaitingForServerSystem>();
  // One frontend is shared by everything that goes through Current.
  backend::Frontend::Current = New<BackendFrontend>();
  // Until this call the level is High, whatever the device. Init raises LevelChanged, but objects
  // that subscribe later miss that, which is why QualityTagComponent also applies the level in its
  // OnStart.
  QualityManager::Init();
}

}  // namespace vantor::shell
