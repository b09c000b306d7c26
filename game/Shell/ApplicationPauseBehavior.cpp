#include "game/Shell/ApplicationPauseBehavior.h"

#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/InitGameBehaviour.h"

namespace vantor::shell {

void ApplicationPauseBehavior::OnWake() {
  EventManagerOperator::OnWake();
  Instance = this;
  if (World::IsPaused()) OnPause(true);  // the player has left while the game was starting again
}

void ApplicationPauseBehavior::OnPause(bool paused) {
  if (pause.has_value() == paused) return;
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
  if (seconds >= RestartAppTime && !pause) ComeBack(seconds);
}

void ApplicationPauseBehavior::ComeBack(int64_t seconds) {
  Console::Print("Application is back from pause after " + std::to_string(seconds) + " sec");
  if (!EventManager) return;
  std::erase(restartBlockers, nullptr);
  if (seconds >= RestartAppTime && restartBlockers.empty() && SceneManager::Instance) {
    if (const auto backend = GetBackend()) {
      backend->KeepStatesForNextRun();
      InitGameBehaviour::AwaitedServer = backend->GetServiceApiUrl();
    }
    EventManager->FireImmediately(LoadingEvent::RestartApplicationAfterPause);
    SceneManager::Instance->RestartGame();
  } else {
    EventManager->QueueEvent(LoadingEvent::UnpauseApplication);
    // An operation's result adds its reward to the balance from before it.
    if (LoadingSystem::IsHQLoaded && !LoadingSystem::IsRTELoaded)
      EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  }
}

}  // namespace vantor::shell
