#include "game/Shell/Startup/InitGameBehaviour.h"

#include "engine/Core/Console.h"
#include "engine/Net/HttpClient.h"
#include "engine/Scene/Time.h"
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

static void TellThatThereIsNoLine() {
  auto& loadingScreens = *SceneManager::Instance->LoadingScreenManager;
  if (loadingScreens.IsShown()) return;
  loadingScreens.LoadingScreen->ShowTip();
  loadingScreens.LoadingScreen->WaitingReason = "Hourglass.NoConnection";
  loadingScreens.ShowLoadingScreen();
}

Routine InitGameBehaviour::StartOnceOnline(std::string server) {
  constexpr double patience = 15, secondsBetweenTries = .5;
  const double end = Time::RealNow() + patience;
  HttpClient http;
  while (Time::RealNow() < end) {
    bool isAnswered = false, isOnline = false;
    http.Send({.Url = server, .TimeOut = 5}, [&](const HttpCall& answer) {
      isAnswered = true;
      isOnline = answer.Status != 0;
    });
    while (!isAnswered) {
      co_await NextFrame();
      http.Poll();
    }
    if (isOnline) break;
    TellThatThereIsNoLine();
    co_await RealSeconds(secondsBetweenTries);
  }
  StartGame();
}

void InitGameBehaviour::OnStart() {
  if (const auto server = std::exchange(AwaitedServer, ""); !server.empty())
    StartRoutine(StartOnceOnline(server));
  else if (StartOptions::Current().Headless || Preferences::Get(IntroVideoContext::ShownPreference, 0) != 0)
    StartGame();
  else
    PlayIntroFirst();
}

}  // namespace vantor::shell
