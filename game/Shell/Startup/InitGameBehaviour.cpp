#include "game/Shell/Startup/InitGameBehaviour.h"

#include "engine/Scene/World.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/Startup/StartOptions.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

static void StartGame() try {
  core::StopwatchSystem::Go("Game loading");
  GameBehaviour::Instance->StartGame();
  const auto scenes = SceneManager::Instance.Lock();
  scenes->LoadingScreenManager->SetupForLoadingHQ();
  scenes->ChangeScene(SceneManager::BaseSceneId, HideLoadingScreen::Manually);
} catch (const std::exception& error) {
  StartFailure::Reason = error.what();
  StartFailure::WasShown = false;
  World::Quit();
}

static Routine PlayIntroFirst() {
  Preferences::Set(IntroVideoContext::ShownPreference, 1);
  IntroVideoContext::PlayIntroVideo();
  while (WindowManager::Instance->IsWindowAlreadyOpen(IntroVideoContext::WindowId)) co_await NextFrame();
  StartGame();
}

void InitGameBehaviour::OnStart() {
  if (StartOptions::Current().Headless || Preferences::Get(IntroVideoContext::ShownPreference, 0) != 0)
    StartGame();
  else
    StartRoutine(PlayIntroFirst());
}

}  // namespace vantor::shell
