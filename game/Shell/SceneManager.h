#pragma once
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneRoot.h"

namespace vantor::shell {

// Whether the loading screen is hidden when the load ends, or stays until it is hidden explicitly.
ENUM(HideLoadingScreen, Automatically, Manually)

// Replaces the main scene behind the loading screen, one change at a time, and restarts the game.
class SceneManager : public Behaviour {
 public:
  static constexpr const char* FirstScene = "FirstScene";  // the program begins with it
  static constexpr const char* BaseSceneId = "GameScene";  // the HQ
  static constexpr const char* RealTimeSceneId = "RealTimeScene";
  static inline Ref<SceneManager> Instance;

  Event<const std::string&> SceneChanging;  // raised on the request, before anything happens
  Event<const std::string&> SceneChanged;   // raised once its objects exist
  Ref<shell::LoadingScreenManager> LoadingScreenManager;
  Ptr<Context> RootContext;  // the context that main scenes bind to

  void ChangeScene(const std::string& scene, HideLoadingScreen loadingScreenMode = HideLoadingScreen::Automatically);
  void RestartGame();
  void RestartGameAfterTutorialMission();

  void OnWake() override;
  void OnLevelLoaded(const std::string& scene) override;
  FIELDS(SceneManager, BASE(Behaviour), LoadingScreenManager)

 private:
  Routine DoChangeScene(std::string scene, HideLoadingScreen loadingScreenMode);
  Routine RestartApp(std::string scene);
  Ptr<SceneRoot> SetupNewSceneRoot(const std::string& scene);
  void SetRootContexts(const SceneRoot& root);

  std::string loadingSceneId;  // set while loading
  Ref<SceneRoot> mainScene;
  bool inDoChangeScene = false;
};

}  // namespace vantor::shell
