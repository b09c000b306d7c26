#include "game/Shell/Loading/LoadingScreenManager.h"

#include <malloc.h>

#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

using operations::RealTimeOperationEvent;
using realtimeoperations::LoadingScreenFinishEventContext;
using realtimeoperations::LoadingScreenStartEventContext;

void LoadingScreenManager::OnWake() {
  EventManagerOperator::OnWake();
  if (GameBehaviour::Instance) GameBehaviour::Instance->GameStarting.Add(this, &LoadingScreenManager::OnGameStarting);
}

void LoadingScreenManager::OnGameStarting(const Ptr<core::Game>&, const Ptr<core::IAttributeTable>& configuration) {
  configuration->SetValue("Vantor.LoadingScreenManager", Ref<LoadingScreenManager>(this));
}

void LoadingScreenManager::OnStart() {
  EventManagerOperator::OnStart();
  LoadingScreen = New<LoadingScreenContext>();
  if (const auto& root = GameContextBehaviour::Instance->GetGameRootContext()) LoadingScreen->HintArrowContext = root->HintArrow;
  LoadingScreen->Touch.Add(this, &LoadingScreenManager::OnTouch);
  LoadingScreen->BackToHq.Add(this, &LoadingScreenManager::OnBackToHq);
  const bool hasScreen = !LoadingScreenId.empty(), hasWindows = bool(WindowManager::Instance);
  if (!hasScreen || !hasWindows) {
    Logger(this).LogWarning("{0}, loading screens disabled.", hasScreen ? "Window manager not set" : "No loading screen set");
    SetEnabled(false);
  } else if (ShowLoadingScreenOnStart) {
    ShowLoadingScreen();
  }
}

// --- Showing and hiding

void LoadingScreenManager::ShowLoadingScreen(std::function<void()> onShown) {
  if (delayedHide) delayedHide->Stop();
  if (!IsEnabled() || GetWindow()) {
    if (onShown) onShown();
    return;
  }
  LoadingScreen->IgnoreTouch = true;
  LoadingScreen->LoadingProgress = 0;
  WindowManager::Instance->OpenWindow(LoadingScreenId, LoadingScreen, std::move(onShown));
}

void LoadingScreenManager::HideLoadingScreen() {
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  if (delayedHide) delayedHide->Stop();
  ResumePlay();
  if (!GetWindow()) return;
  LoadingScreen->LoadingProgress = 1;
  CloseWindow();
  malloc_trim(0);  // the process would otherwise keep what the last scene and the loading needed
}

void LoadingScreenManager::DelayedHideLoadingScreenCall() {
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  ResumePlay();
  if (GetWindow()) delayedHide = StartRoutine(HideLater());
}

Routine LoadingScreenManager::HideLater() {
  co_await RealSeconds(1);
  HideLoadingScreen();
}

void LoadingScreenManager::ShowPlainLoadingScreen() {
  LoadingScreen->LoadingScreenTypeId = LoadingScreenType::Plain;
  LoadingScreen->ShowBackground(TutorialState::RequiresSpecialLoadingScreen ? "Village" : "Title");
  LoadingScreen->LoadingShowProgressBar = false;
  ShowLoadingScreen();
}

Ptr<Window> LoadingScreenManager::GetWindow() const { return WindowManager::Instance->GetWindow(LoadingScreenId); }

void LoadingScreenManager::CloseWindow() { WindowManager::Instance->CloseWindow(GetWindow()); }

void LoadingScreenManager::ReportProgress(float progress) {
  if (IsEnabled()) LoadingScreen->LoadingProgress = progress;
}

void LoadingScreenManager::ShowLoadingAgain() {
  LoadingScreen->LoadingProgress = 0;
  LoadingScreen->IgnoreTouch = true;
  ResumePlay();
}

// --- Content

void LoadingScreenManager::SetupForLoadingHQ() {
  constexpr int timesOfDay = 3;
  LoadingScreen->LoadingScreenIndex = (LoadingScreen->LoadingScreenIndex + 1) % timesOfDay;
  if (std::exchange(TutorialState::RequiresSpecialLoadingScreen, false)) {
    LoadingScreen->LoadingScreenTypeId = LoadingScreenType::AfterTutorialMission;
    LoadingScreen->HintId = "TUT_008";
    LoadingScreen->ShowBackground("Village");
  } else {
    LoadingScreen->LoadingScreenTypeId = LoadingScreenType::Hint;
    LoadingScreen->ShowBackground("Title");
    LoadingScreen->DrawHint();
  }
  LoadingScreen->LoadingShowProgressBar = true;
  LoadingScreen->LoadingBackToHQ = false;
}

// Shows the card of the player whose HQ is being loaded.
void LoadingScreenManager::SetupForLoadingPlayersHQById(int playerId, std::function<void()> onLoaded, std::function<void()> onFailed) {
  auto request = New<player::GetProfileData>();
  request->PlayerId = playerId;
  request->Callback = Guarded(this, [this, playerId, onLoaded = std::move(onLoaded)](const Ptr<player::ProfileData>& profile) {
    LoadingScreen->ShowPlayer(*profile, playerId);
    if (onLoaded) onLoaded();
  });
  request->OnFailed = std::move(onFailed);
  EventManager->QueueEvent(player::PlayerAction::GetProfile, request);
}

void LoadingScreenManager::SetupForSelectingRealTimeEvent(LoadingScreenStartEventContext& startEvent) {
  LoadingScreen->LoadingScreenTypeId = LoadingScreenType::StartEvent;
  LoadingScreen->StartEvent->Fill(startEvent);
  LoadingScreen->LoadingShowProgressBar = false;
  LoadingScreen->LoadingBackToHQ = false;
  LoadingScreen->LoadingShowBackgroundImage = false;
  LoadingScreen->LoadingScreenSprite = "";
}

void LoadingScreenManager::SetupForStartingRealTimeEvent(LoadingScreenStartEventContext& startEvent) {
  if (StartWithTutorialMission) {
    LoadingScreen->ShowBackground("Title");
    return;
  }
  SetupForSelectingRealTimeEvent(startEvent);
  LoadingScreen->LoadingShowProgressBar = true;
  LoadingScreen->ShowBackgroundOfMap(startEvent.MapName);
}

void LoadingScreenManager::SetupForFinishingRealTimeEvent(LoadingScreenFinishEventContext& finishEvent) {
  core::StopwatchSystem::Go("RTE unloading");
  LoadingScreen->LoadingScreenTypeId = LoadingScreenType::FinishEvent;
  LoadingScreen->FinishEvent->Fill(finishEvent);
  LoadingScreen->ShowBackground("Title");
  LoadingScreen->LoadingShowProgressBar = false;
  LoadingScreen->LoadingBackToHQ = true;
  LoadingScreen->IgnoreTouch = true;
  LoadingScreen->BackToHQArrowActive = TutorialState::IsTutorialActive;
  // Repeating a won event costs REP, and the tutorial's next lesson waits in the HQ.
  LoadingScreen->ShowReplayButton = !finishEvent.Victorious && TutorialState::Allows(Gate::Replay);
}

// --- The player's choices

void LoadingScreenManager::OnTouch() {
  if (!GetWindow() || LoadingScreen->IgnoreTouch) return;
  LoadingScreen->IgnoreTouch = true;
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  ResumePlay();
  CloseWindow();
  EventManager->QueueEvent(RealTimeOperationEvent::ResetExpBonus);
  EventManager->QueueEvent(RealTimeOperationEvent::ResetOperationTime);
  EventManager->QueueEvent(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, 0);
  for (const auto& music : World::FindAll<audio::FadeClipOnSceneChange>())
    if (music->SceneName == SceneManager::RealTimeSceneId) music->fadeToRandomMusic();
}

void LoadingScreenManager::ReturnToHq() {
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
  HideLoadingScreen();
}

// Ignored until the HQ has loaded, so that the player never sees half of it.
void LoadingScreenManager::OnBackToHq() {
  if (LoadingScreen->IgnoreTouch) return;
  if (TutorialState::IsInFirstMission()) return SceneManager::Instance->RestartGameAfterTutorialMission();
  EventManager->QueueEvent(tutorial::TutorialEvent::HQWasOpened);
  ReturnToHq();
  LoadingScreen->BackToHQArrowActive = false;
  EventManager->QueueEvent(infoscreen::InfoScreenEvent::CheckForRteInfoScreen);
}

}  // namespace vantor::shell
