#pragma once
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneRoot.h"

namespace vantor::shell {

// Whether the loading screen goes with the end of the load, or stays until somebody hides it.
ENUM(HideLoadingScreen, Automatically, Manually)

// Replaces the main scene behind the loading screen, one change after the other, and starts the whole game anew.
class SceneManager : public Behaviour {
 public:
  static constexpr const char* FirstScene = "FirstScene";  // the program begins with it
  static constexpr const char* BaseSceneId = "GameScene";  // the HQ
  static constexpr const char* RealTimeSceneId = "RealTimeScene";
  static inline Ref<SceneManager> Instance;

  Event<const std::string&> SceneChanging;  // asked for, before anything happens
  Event<const std::string&> SceneChanged;   // its objects are there
  Ref<shell::LoadingScreenManager> LoadingScreenManager;
  Ref<SceneObject> BlankScreen;  // covers everything during a restart
  Ptr<Context> RootContext;      // bound by the main scenes

  void ChangeScene(const std::string& scene, HideLoadingScreen loadingScreenMode = HideLoadingScreen::Automatically);
  void RestartGame();
  void RestartGameAfterTutorialMission();

  void OnWake() override;
  void OnLevelLoaded(const std::string& scene) override;
  FIELDS(SceneManager, BASE(Behaviour), LoadingScreenManager, BlankScreen)

 private:
  Routine DoChangeScene(std::string scene, HideLoadingScreen loadingScreenMode);
  Routine RestartApp(std::string scene);
  Ptr<SceneRoot> SetupNewSceneRoot(const std::string& scene);
  void SetRootContexts(const SceneRoot& root);

  std::string loadingSceneId;  // while it loads
  Ref<SceneRoot> mainScene;
  bool inDoChangeScene = false;
};

}  // namespace vantor::shell
