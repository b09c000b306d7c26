/*
 * Swaps the main scene in a routine and restarts the game by loading a restart scene. ChangeScene
 * starts DoChangeScene, which removes the old root and loads the new scene. OnLevelLoaded
 * recognises that scene by loadingSceneId, binds its root to RootContext and raises SceneChanged.
 * The flag inDoChangeScene makes changes and restarts wait for each other.
 */
#include "game/Shell/SceneManager.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/PerGame.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::shell {

void SceneManager::OnWake() {
  if (!Instance) Instance = this;
  mainScene = World::Find<SceneRoot>();
}

// --- Changing the scene

void SceneManager::ChangeScene(const std::string& scene, HideLoadingScreen loadingScreenMode) {
  SceneChanging(scene);
  StartRoutine(DoChangeScene(scene, loadingScreenMode));
}

// The name is taken by value, because the routine outlives the caller's string.
Routine SceneManager::DoChangeScene(std::string scene, HideLoadingScreen loadingScreenMode) {
  while (inDoChangeScene) co_await EndOfFrame();
  inDoChangeScene = true;
  if (LoadingScreenManager) {
    LoadingScreenManager->ShowLoadingScreen();
    // Gives the loading screen a frame to appear before the old scene goes.
    co_await EndOfFrame();
  }
  // Destroyed at once, so that SetupNewSceneRoot, which accepts exactly one root, does not find
  // the old one as well.
  if (mainScene) mainScene->GetObject().DestroyNow();
  // Has to be set before the load, since OnLevelLoaded compares the loaded scene with it.
  loadingSceneId = scene;
  const auto load = World::Load(scene, LoadMode::Single);
  co_await load;
  loadingSceneId.clear();
  // Released before the result is examined: after a failed load, the restart offered by the dialog
  // would otherwise wait forever.
  inDoChangeScene = false;
  if (!load->Result)
    WindowUtils::ShowRestartDialog("Error.SceneMissing");
  else if (LoadingScreenManager && loadingScreenMode == HideLoadingScreen::Automatically)
    LoadingScreenManager->HideLoadingScreen();
}

void SceneManager::OnLevelLoaded(const std::string& scene) {
  if (loadingSceneId.empty() && World::Find<SceneRoot>())
    Logger(this).LogWarning(
        "Loaded scene {0} without scene manager. Make sure to use ChangeScene to make sure scene manager works as intended.", scene);
  // A scene loaded in another way gets no context and raises no SceneChanged.
  if (scene != loadingSceneId) return;
  Logger(this).LogDebug("Loaded scene '{0}'.", scene);
  // Null if the scene has no root or several; SceneChanged is raised all the same.
  mainScene = SetupNewSceneRoot(scene);
  ModelLibrary::Shared().StartScene();
  // Comes last, so that listeners find the root already bound to its context.
  SceneChanged(scene);
}

Ptr<SceneRoot> SceneManager::SetupNewSceneRoot(const std::string& scene) {
  Logger(this).LogDebug("Setting up scene '{0}'.", scene);
  const auto roots = World::FindAll<SceneRoot>();
  if (roots.size() != 1) {
    Logger<SceneManager>().LogError(
        roots.empty() ? "No scene root found in loaded scene '{0}'. Please make sure to add a SceneRoot component to the root game object "
                        "of the scene."
                      : "Multiple scene roots found in loaded scene '{0}'. Please make sure to use only one SceneRoot component per scene.",
        scene);
    return nullptr;
  }
  SetRootContexts(*roots[0]);
  return roots[0];
}

void SceneManager::SetRootContexts(const SceneRoot& root) {
  if (!RootContext) return Logger(this).LogWarning("No root context set to init scene root");
  bool hasHolder = false;
  // Every ContextHolder on the root object gets the same context.
  for (const auto& behaviour : root.GetObject().GetBehaviours())
    if (const auto holder = As<ContextHolder>(behaviour)) {
      Logger(this).LogDebug("Setting up root context {0} to use {1}", *holder, *RootContext);
      holder->SetContext(RootContext);
      hasHolder = true;
    }
  if (!hasHolder) Logger(this).LogWarning("No root contexts found in scene: {0}", root.GetObject().Name);
}

// --- Restarting

void SceneManager::RestartGame() {
  Logger(this).LogInfo("----- Restarting game -----");
  StartRoutine(RestartApp("RestartScene"));
}

void SceneManager::RestartGameAfterTutorialMission() {
  TutorialState::RequiresSpecialLoadingScreen = true;
  StartRoutine(RestartApp("RestartAfterTutorialScene"));
}

// A change of scene ends first. This manager is destroyed with the old run, and never changes scenes again.
Routine SceneManager::RestartApp(std::string scene) {
  // At least one frame ends before the restart, even when no scene is changing.
  do co_await EndOfFrame();
  while (inDoChangeScene);
  // From here on nothing is awaited, so no other routine can step in before the new scene loads.
  inDoChangeScene = true;
  if (LoadingScreenManager) LoadingScreenManager->ShowPlainLoadingScreen();  // until the next run shows its own
  core::ResetPerGameState();
  if (GameContextBehaviour::Instance) GameContextBehaviour::Instance->DestroyGameRootContext();
  Pause::EndAll();
  // Whatever the last run was about to load would take the place of the new one.
  for (const auto& behaviour : std::vector(GetObject().GetBehaviours())) behaviour->StopRoutines();
  // Loads without awaiting, because the loop above has also stopped this routine.
  World::LoadNow(scene, LoadMode::Single);
}

}  // namespace vantor::shell
