#include "game/Shell/Loading/LoadingScreenManager.h"

#include <malloc.h>

#include "game/Audio/Events/AudioEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void LoadingScreenManager::OnWake() {
  EventManagerOperator::OnWake();
  if (GameBehaviour::Instance) GameBehaviour::Instance->GameStarting.Add(this, &LoadingScreenManager::OnGameStarting);
}

void LoadingScreenManager::OnGameStarting(const Ptr<core::Game>&, const Ptr<core::IAttributeTable>& configuration) {
  configuration->SetValue("Vantor.LoadingScreenManager", Ref<LoadingScreenManager>(this));
}

void LoadingScreenManager::OnStart() {
  EventManagerOperator::OnStart();
  LoadingScreen = As<LoadingScreenContext>(Types::Get(ContextType).Create());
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
  mute.reset();
  if (delayedHide) delayedHide->Stop();
  ResumePlay();
  if (!GetWindow()) return;
  LoadingScreen->LoadingProgress = 1;
  CloseWindow();
  malloc_trim(0);  // the process would otherwise keep what the last scene and the loading needed
}

void LoadingScreenManager::DelayedHideLoadingScreenCall() {
  mute.reset();
  ResumePlay();
  if (GetWindow()) delayedHide = StartRoutine(HideLater());
}

Routine LoadingScreenManager::HideLater() {
  co_await RealSeconds(1);
  HideLoadingScreen();
}

void LoadingScreenManager::ShowPlainLoadingScreen() {
  LoadingScreen->ShowPlain("Title");
  ShowLoadingScreen();
}

Ptr<Window> LoadingScreenManager::GetWindow() const { return WindowManager::Instance->GetWindow(LoadingScreenId); }

void LoadingScreenManager::CloseWindow() { WindowManager::Instance->CloseWindow(GetWindow()); }

void LoadingScreenManager::ReportProgress(float progress) {
  if (IsEnabled()) LoadingScreen->LoadingProgress = progress;
}

void LoadingScreenManager::FinishLoading() {
  ReportProgress(1);
  LoadingScreen->IgnoreTouch = false;
}

void LoadingScreenManager::ShowLoadingAgain() {
  LoadingScreen->LoadingProgress = 0;
  LoadingScreen->IgnoreTouch = true;
  ResumePlay();
}

// --- Content

void LoadingScreenManager::SetupForLoadingHQ() {
  if (std::exchange(TutorialState::RequiresSpecialLoadingScreen, false))
    LoadingScreen->ShowAfterTutorialMission();
  else
    LoadingScreen->ShowTip();
}

// Shows the card of the player whose HQ is being loaded.
void LoadingScreenManager::SetupForLoadingPlayersHQById(int playerId, std::function<void()> onLoaded, std::function<void()> onFailed) {
  auto request = New<player::GetProfileData>();
  request->PlayerId = playerId;
  request->Callback = Guarded(this, [this, onLoaded = std::move(onLoaded)](const Ptr<player::ProfileData>& profile) {
    LoadingScreen->ShowPlayer(*profile);
    if (onLoaded) onLoaded();
  });
  request->OnFailed = std::move(onFailed);
  EventManager->QueueEvent(player::PlayerAction::GetProfile, request);
}

void LoadingScreenManager::ReturnToHq() {
  EventManager->QueueEvent(audio::SoundEffectEvents::SetAmbientSoundsEnabled, true);
  HideLoadingScreen();
}

}  // namespace vantor::shell
