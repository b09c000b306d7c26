#include "game/Shell/ApplicationPauseBehavior.h"

#include "engine/Net/HttpClient.h"
#include "engine/Scene/Time.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Hourglass/Data/Wait.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"

namespace vantor::shell {

void ApplicationPauseBehavior::OnWake() {
  EventManagerOperator::OnWake();
  Instance = this;
}

void ApplicationPauseBehavior::OnPause(bool paused) {
  if (std::exchange(isPaused, paused) == paused) return;
  const int64_t now = Time::UtcMilliseconds();
  if (paused) {
    Console::Print("Application make a pause");
    pauseStartTimeStamp = now;
    pause.emplace();
    if (EventManager) EventManager->QueueEvent(LoadingEvent::PauseApplication);
    return;
  }
  pause.reset();
  ComeBack(std::abs(now - pauseStartTimeStamp) / 1000);  // the clock may have been set back
}

// Nobody minimises a device that falls asleep.
void ApplicationPauseBehavior::OnUpdate() {
  const int64_t now = Time::UtcMilliseconds(), seconds = (now - std::exchange(lastFrame, now)) / 1000;
  if (seconds >= RestartAppTime && !isPaused) ComeBack(seconds);
}

void ApplicationPauseBehavior::ComeBack(int64_t seconds) {
  Console::Print("Application is back from pause after " + std::to_string(seconds) + " sec");
  if (!EventManager || restart) return;
  std::erase(restartBlockers, nullptr);
  if (seconds >= RestartAppTime && restartBlockers.empty() && SceneManager::Instance) {
    const auto backend = GetBackend();
    const auto server = backend ? backend->GetServiceApiUrl() : "";
    server.empty() ? RestartGame() : void(restart = StartRoutine(RestartOnceOnline(server)));
  } else {
    EventManager->QueueEvent(LoadingEvent::UnpauseApplication);
    // An operation's result adds its reward to the balance from before it.
    if (LoadingSystem::IsHQLoaded && !LoadingSystem::IsRTELoaded)
      EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  }
}

// A device that wakes up needs a moment to find its network. Without it, the next run could only say that it is offline.
Routine ApplicationPauseBehavior::RestartOnceOnline(std::string server) {
  constexpr double patience = 15, secondsBetweenTries = .5;
  const auto wait = New<hourglass::Wait>();
  const double end = Time::RealNow() + patience;
  HttpClient http;
  Ptr<const HttpCall> call;
  bool isOnline = false;
  while (!isOnline && Time::RealNow() < end) {
    if (!call)
      call = http.Send({.Url = server, .TimeOut = 5}, [&](const HttpCall& answer) {
        isOnline = answer.Status != 0;
        call = nullptr;
      });
    co_await RealSeconds(secondsBetweenTries);
    http.Poll();
  }
  RestartGame();
}

void ApplicationPauseBehavior::RestartGame() {
  if (const auto backend = GetBackend()) backend->KeepStatesForNextRun();
  EventManager->FireImmediately(LoadingEvent::RestartApplicationAfterPause);
  SceneManager::Instance->RestartGame();
}

}  // namespace vantor::shell
