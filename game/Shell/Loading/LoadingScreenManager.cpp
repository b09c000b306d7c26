#include "game/Shell/Loading/LoadingScreenManager.h"

#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Audio/RandomChoice.h"
#include "game/Core/Localization.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

using operations::RealTimeOperationEvent;

// The scenes behind the screen.
static const std::string titleScreen = "Title", villageScreen = "Village";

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
  if (!LoadingScreenId.empty()) return;
  Console::Warn("No loading screen set, loading screens disabled.");
  SetEnabled(false);
}

// --- Showing and hiding

void LoadingScreenManager::ShowLoadingScreen() {
  if (delayedHide) delayedHide->Stop();
  if (!IsEnabled() || GetWindow()) return;
  IgnoreTouch = true;
  LoadingScreen->LoadingProgress = 0;
  WindowManager::Instance->OpenWindow(LoadingScreenId, LoadingScreen);
}

void LoadingScreenManager::HideLoadingScreen() {
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  if (delayedHide) delayedHide->Stop();
  if (!GetWindow()) return;
  LoadingScreen->LoadingProgress = 1;
  CloseWindow();
}

void LoadingScreenManager::DelayedHideLoadingScreenCall() {
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  if (GetWindow()) delayedHide = StartRoutine(HideLater());
}

Routine LoadingScreenManager::HideLater() {
  co_await Seconds(1);
  HideLoadingScreen();
}

Ptr<Window> LoadingScreenManager::GetWindow() const { return WindowManager::Instance->GetWindow(LoadingScreenId); }

void LoadingScreenManager::CloseWindow() { WindowManager::Instance->CloseWhenLoaded(GetWindow()); }

void LoadingScreenManager::ReportProgress(float progress) {
  if (IsEnabled()) LoadingScreen->LoadingProgress = progress;
}

// --- What it shows

void LoadingScreenManager::SetupForLoadingHQ() {
  if (std::exchange(TutorialState::RequiresSpecialLoadingScreen, false)) {
    LoadingScreen->LoadingScreenTypeId = LoadingScreenType::AfterTutorialMission;
    LoadingScreen->LoadingScreenImage = villageScreen;
  } else {
    LoadingScreen->LoadingScreenTypeId = LoadingScreenType::Hint;
    LoadingScreen->LoadingScreenImage = titleScreen;
    DrawHint();
  }
  LoadingScreen->LoadingBackToHQ = false;
}

void LoadingScreenManager::DrawHint() {
  const auto key = [](int id) { return "LoadingScreen.Hint" + std::to_string(id); };
  int count = 1;
  while (Localization::Exists(key(count + 1))) ++count;
  LoadingScreen->HintId = key(1 + audio::DrawIndex(size_t(count)));
}

// --- The player's answers

void LoadingScreenManager::OnTouch() {
  if (!GetWindow() || std::exchange(IgnoreTouch, true)) return;
  AudioUtils::OnMuteOrUnmuteMusicChannel({AudioChannelType::Sound, false});
  Time::SetScale(1);
  eventStarted = true;
}

void LoadingScreenManager::OnUpdate() {
  if (!eventStarted || Time::FrameTime() <= 0) return;
  eventStarted = false;
  CloseWindow();
  EventManager->QueueEvent(RealTimeOperationEvent::ResetExpBonus);
  EventManager->QueueEvent(RealTimeOperationEvent::ResetOperationTime);
  EventManager->QueueEvent(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, 0);
  for (const auto& music : World::FindAll<audio::FadeClipOnSceneChange>())
    if (music->SceneName == SceneManager::RealTimeSceneId) music->fadeToRandomMusic();
}

void LoadingScreenManager::OnBackToHq() {
  if (TutorialState::IsTutorialActive) EventManager->QueueEvent(tutorial::TutorialEvent::HQWasOpened);
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
  Time::SetScale(1);
  LoadingScreen->SetRepeatNumber(1);
  HideLoadingScreen();
  LoadingScreen->BackToHQArrowActive = false;
  EventManager->QueueEvent(infoscreen::InfoScreenEvent::CheckForRteInfoScreen);
}

}  // namespace vantor::shell
