#include "game/Shell/Loading/LoadingSystem.h"

#include "engine/Scene/Time.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Loading/LoadingSequences.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::shell {

void LoadingSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SceneEvent::SceneLoaded, &LoadingSystem::OnSceneLoaded);
  Listen(SceneEvent::GameSceneLoaded, &LoadingSystem::OnGameSceneLoaded);
  Listen(LoadingEvent::GameLoaded, &LoadingSystem::OnFinishedLoadingGame);
  Listen(LoadingEvent::RTELoaded, &LoadingSystem::OnFinishedLoadingRTE);
  Listen(LoadingEvent::HQLoaded, &LoadingSystem::OnFinishedLoadingHQ);
  Listen(LoadingEvent::TutorialLoaded, &LoadingSystem::OnFinishedLoadingTutorial);
  Listen(LoadingEvent::BackToHQLoaded, &LoadingSystem::OnFinishedBackToHQ);
  Listen(LoadingEvent::TutorialLoadingFinish, &LoadingSystem::OnTutorialInitialized);  // before the sequences' listeners
  Listen(LoadingEvent::IncreaseProgress, &LoadingSystem::OnIncreaseProgress);
  Listen(LoadingEvent::WaitSomeFrames, &LoadingSystem::OnWaitSomeFrames);
  Listen(LoadingEvent::LoadPlayerRegistry, &LoadingSystem::OnLoadPlayerRegistry);
  Listen(BenchmarkEvents::BenchmarkFinished, &LoadingSystem::OnBenchmarkFinished);
  EventManager->UnhandledEvent.Add(this, &LoadingSystem::OnUnhandledEvent);

  gameInit = New<LoadingSequenceGameInit>();
  rescueBase = New<LoadingSequenceRescueBase>();
  tutorial = New<LoadingSequenceTutorial>();
  realTimeEvent = New<LoadingSequenceRealTimeEvent>();
  backToHQ = New<LoadingSequenceBackToHQ>();
  for (const auto& sequence : {rescueBase, gameInit, backToHQ, realTimeEvent, tutorial}) sequence->Init(EventManager);
  LoadingScreenManager->StartWithTutorialMission = false;
}

// --- What is loaded when

void LoadingSystem::OnSceneLoaded(const std::string& scene) {
  if (scene == SceneManager::BaseSceneId) EventManager->QueueEvent(LoadingEvent::GameSceneLoading);
  if (scene != SceneManager::RealTimeSceneId) return;
  EventManager->QueueEvent(LoadingEvent::RealTimeSceneLoading);
  if (!TutorialState::IsTutorialActive || !LoadingScreenManager->StartWithTutorialMission) {
    SetProgress(0);
    ShareProgress({realTimeEvent});
  }
  realTimeEvent->Start();
}

void LoadingSystem::OnGameSceneLoaded() {
  if (!IsGameLoaded) {
    SetProgress(0);
    ShareProgress({gameInit, rescueBase, tutorial, realTimeEvent});
    gameInit->Start();
  } else if (IsHQLoaded && IsRTELoaded) {
    IsRTELoaded = false;
    SetProgress(0);
    ShareProgress({backToHQ});
    backToHQ->Start();
    EventManager->QueueEvent(tutorial::TutorialSystemEvent::StartTutorialScene);
  }
}

void LoadingSystem::OnFinishedLoadingGame() {
  if (IsHQLoaded) return;
  if (!TutorialState::IsTutorialActive)
    ShareProgress({rescueBase});
  else if (LoadingScreenManager->StartWithTutorialMission)
    ShareProgress({gameInit, rescueBase, tutorial});
  else
    ShareProgress({gameInit, rescueBase, tutorial, realTimeEvent});
  rescueBase->Start();
}

void LoadingSystem::OnFinishedLoadingHQ() {
  core::StopwatchSystem::Stop("Game loading");
  if (TutorialState::IsTutorialActive) return tutorial->Start();
  LoadingScreenManager->HideLoadingScreen();
  EventManager->QueueEvent(LoadingEvent::RescueBaseLoadingFinished);
  EventManager->QueueEvent(LoadingEvent::SystemsInitialized);
  EventManager->QueueEvent(constructions::ConstructionEvent::SceneLoaded);
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
}

void LoadingSystem::OnTutorialInitialized(bool startsWithMission) { LoadingScreenManager->StartWithTutorialMission = startsWithMission; }

void LoadingSystem::OnFinishedLoadingTutorial() {
  if (LoadingScreenManager->StartWithTutorialMission) return;  // the operation goes on loading behind the same screen
  LoadingScreenManager->HideLoadingScreen();
  EventManager->QueueEvent(LoadingEvent::RescueBaseLoadingFinished);
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
  EventManager->QueueEvent(LoadingEvent::SystemsInitialized);
}

void LoadingSystem::OnFinishedLoadingRTE() {
  core::StopwatchSystem::Stop("RTE loading");
  LoadingScreenManager->FinishLoading();
  EventManager->QueueEvent(LoadingEvent::RealTimeEventLoadingFinished);
  if (!std::exchange(LoadingScreenManager->StartWithTutorialMission, false)) return;
  if (TutorialState::IsInFirstMission())
    LoadingScreenManager->DelayedHideLoadingScreenCall();
  else
    LoadingScreenManager->HideLoadingScreen();
}

// The HQ waits behind the operation's result until the player returns to it.
void LoadingSystem::OnFinishedBackToHQ() {
  core::StopwatchSystem::Stop("RTE unloading");
  LoadingScreenManager->FinishLoading();
  if (LoadingScreenManager->IsShown()) LoadingScreenManager->PausePlay();
  EventManager->QueueEvent(LoadingEvent::RescueBaseLoadingFinished);
  EventManager->QueueEvent(LoadingEvent::SpwanVehicles);
}

// --- Progress

void LoadingSystem::ShareProgress(std::initializer_list<Ptr<LoadingSequence>> sequences) {
  totalLoadingSteps = 0;
  for (const auto& sequence : sequences) totalLoadingSteps += float(sequence->GetTotalLoadingSteps());
}

void LoadingSystem::SetProgress(float progress) {
  currentLoadingStep = progress;
  LoadingScreenManager->ReportProgress(progress);
}

// Without data, a step has begun; a number is the completed fraction of the running step.
void LoadingSystem::OnIncreaseProgress(const core::GameEvent& event) {
  const float length = 1 / totalLoadingSteps;
  if (!event.EventData.IsNone())
    return LoadingScreenManager->ReportProgress(currentLoadingStep + (event.EventData.As<float>() - 1) * length);
  LoadingScreenManager->ReportProgress(currentLoadingStep);
  currentLoadingStep = std::min(currentLoadingStep + length, .99f);
}

EnumValue LoadingSystem::GetCurrentStep() const {
  for (const auto& sequence : {gameInit, rescueBase, tutorial, realTimeEvent, backToHQ})
    if (const auto* step = sequence->GetCurrentStep()) return step->StartEvent;
  return visiting::Visit::Stage;
}

// --- Stalled steps

void LoadingSystem::OnUnhandledEvent(const EnumValue& event) {
  if (event != GetCurrentStep()) return;
  Console::Error("[LoadingSystem] Nobody answers " + event.ToText() + ".");
  WindowUtils::ShowRestartDialog("Error.LoadingStopped");
}

void LoadingSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  WatchCurrentStep();
}

// Whatever goes wrong in a feature or on the network, the player must never be stuck on the loading screen.
void LoadingSystem::WatchCurrentStep() {
  constexpr float patience = 60;
  const auto step = GetCurrentStep();
  // A window asks the player something, or shows that the server is asked. The HUD, which loads last, has no WindowContext.
  const bool isHeldUp = std::ranges::any_of(WindowManager::Instance->GetWindows(),
                                            [](const auto& window) { return bool(As<WindowContext>(window->Context)); });
  secondsInStep = step && step == watchedStep && !isHeldUp ? secondsInStep + Time::UnscaledFrameTime() : 0;
  watchedStep = step;
  if (secondsInStep < patience) return;
  Console::Error("[LoadingSystem] " + step.ToText() + " was not answered within a minute.");
  WindowUtils::ShowRestartDialog("Error.LoadingStopped");
}

// --- This system's own steps

static Routine FireAfterFrames(Ptr<core::EventManager> events, int frames) {
  for (int i = 0; i < frames; ++i) co_await EndOfFrame();
  events->FireImmediately(BenchmarkEvents::StartBenchmark);
}

void LoadingSystem::OnWaitSomeFrames() { WindowManager::Instance->StartRoutine(FireAfterFrames(EventManager, 4)); }

void LoadingSystem::OnBenchmarkFinished() {
  Logger(this).LogDebug("[LoadingSystem.OnBenchmarkFinished]");
  EventManager->QueueEvent(LoadingEvent::WaitedSomeFrames);
}

void LoadingSystem::OnLoadPlayerRegistry() {
  const auto onLoaded = Then([this](const auto&) { EventManager->QueueEvent(LoadingEvent::PlayerRegistryLoaded); });
  Backend->PlayerStatus->GetPlayer(onLoaded, Backend->DefaultError(backend::MessageErrorCodes::BACKEND_USER_GET), false);
}

}  // namespace vantor::shell
