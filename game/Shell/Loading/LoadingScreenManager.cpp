#include "game/Shell/Loading/LoadingScreenManager.h"

#include <malloc.h>

#include "engine/Core/TextFormat.h"
#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

using diagnostics::CheatCallInPresets;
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
  LoadingScreen->Replay.Add(this, &LoadingScreenManager::OnReplay);
  LoadingScreen->REPReplay.Add(this, &LoadingScreenManager::OnREPReplay);
  LoadingScreen->BackToHq.Add(this, &LoadingScreenManager::OnBackToHq);
  const bool hasScreen = !LoadingScreenId.empty(), hasWindows = bool(WindowManager::Instance);
  if (!hasScreen || !hasWindows) {
    Logger(this).LogWarning("{0}, loading screens disabled.", hasScreen ? "Window manager not set" : "No loading screen set");
    SetEnabled(false);
  } else if (ShowLoadingScreenOnStart) {
    ShowLoadingScreen();
  }
}

void LoadingScreenManager::Init() { Listen(RealTimeOperationEvent::OperationStarted, &LoadingScreenManager::OnOperationStarted); }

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

Ptr<Window> LoadingScreenManager::GetWindow() const { return WindowManager::Instance->GetWindow(LoadingScreenId); }

void LoadingScreenManager::CloseWindow() { WindowManager::Instance->CloseWhenLoaded(GetWindow()); }

void LoadingScreenManager::ReportProgress(float progress) {
  if (IsEnabled()) LoadingScreen->LoadingProgress = progress;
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
void LoadingScreenManager::SetupForLoadingPlayersHQById(int playerId, std::function<void()> onLoaded) {
  auto request = New<player::GetProfileData>();
  request->PlayerId = playerId;
  request->Callback = Guarded(this, [this, playerId, onLoaded = std::move(onLoaded)](const Ptr<player::ProfileData>& profile) {
    LoadingScreen->ShowPlayer(*profile, playerId);
    if (onLoaded) onLoaded();
  });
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

// The screen stays up and shows the operation loading again.
void LoadingScreenManager::OnReplay() {
  LoadingScreen->LoadingProgress = 0;
  LoadingScreen->IgnoreTouch = true;
  ResumePlay();
  if (CheatCallInPresets::IsActive) {  // a developer's operation keeps its level
    const int level = CheatCallInPresets::Level;
    CheatCallInPresets::Reset();
    CheatCallInPresets::IsActive = true;
    CheatCallInPresets::Level = level;
  }
  EventManager->QueueEvent(operations::RealTimeOperationAction::StartRealTimeOperation, LoadingScreen->FinishEvent->OperationId);
}

void LoadingScreenManager::OnREPReplay() {
  const auto& result = *LoadingScreen->FinishEvent;
  if (!TutorialState::Allows(Gate::Replay)) return Logger(this).LogWarning("We cannot repeat events inside tutorial");
  if (LoadingScreen->RepeatNumber > LoadingScreenContext::MaxRepeat)
    return Logger(this).LogWarning("We cannot repeat an event more then {0} times", LoadingScreenContext::MaxRepeat);
  if (result.PlayerTotalREP < result.REPCost)
    return Logger(this).LogWarning("Not enough REP ({0}/{1}) to repeat an event", result.PlayerTotalREP.Get(), result.REPCost.Get());
  replayPrice = result.REPCost;
  OnReplay();
}

// Only now is it certain that the server lets the player repeat the event.
void LoadingScreenManager::OnOperationStarted() {
  if (replayPrice == 0) return;
  EventManager->FireImmediately(shop::ShopAction::BuyRepeatWithREP, std::exchange(replayPrice, 0));
  LoadingScreen->SetRepeatNumber(LoadingScreen->RepeatNumber + 1);
}

void LoadingScreenManager::ReturnToHq() {
  replayPrice = 0;
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
  LoadingScreen->SetRepeatNumber(1);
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
