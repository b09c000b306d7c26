#include "game/Shell/Startup/InitGameBehaviour.h"

#include "engine/Core/Console.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/StartOptions.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

static void StartGame() try {
  core::StopwatchSystem::Go("Game loading");
  GameBehaviour::Instance->StartGame();
  const auto scenes = SceneManager::Instance.Lock();
  scenes->LoadingScreenManager->SetupForLoadingHQ();
  scenes->ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually);
} catch (const std::exception& error) {
  Console::Error(error.what());
  StartFailure::Reason = StartFailure::DescribeDamage();
  StartFailure::WasShown = false;
  World::Quit();
}

// The loading screen waits beneath the film, so that one picture follows the other.
static void PlayIntroFirst() {
  Preferences::Set(IntroVideoContext::ShownPreference, 1);
  WindowManager::Instance->OpenWindow(IntroVideoContext::WindowId, New<IntroVideoContext>(), nullptr, [](const Value&) { StartGame(); });
  auto& loadingScreens = *SceneManager::Instance->LoadingScreenManager;
  loadingScreens.LoadingScreen->ShowPlain("");  // the film has the same stage
  loadingScreens.ShowLoadingScreen();
}

void InitGameBehaviour::OnStart() {
  if (StartOptions::Current().Headless || Preferences::Get(IntroVideoContext::ShownPreference, 0) != 0)
    StartGame();
  else
    PlayIntroFirst();
}

}  // namespace vantor::shell
