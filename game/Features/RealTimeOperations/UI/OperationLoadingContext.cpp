#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"

#include "engine/Scene/World.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Core/Game.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;
using shell::LoadingScreenType;
using shell::SceneManager;

FIELDS_OF(OperationLoadingContext, BASE(shell::LoadingScreenContext), StartEvent, FinishEvent, LoadingTouchHandlerActive,
          BackToHQArrowActive, RepeatNumber, ShowRepeatButton, ShowReplayButton, OnTouch, OnReplay, OnREPReplay, OnBackToHQ)

OperationLoadingContext& OperationLoadingContext::Get() {
  return *As<OperationLoadingContext>(SceneManager::Instance->LoadingScreenManager->LoadingScreen);
}

OperationLoadingContext::OperationLoadingContext()
    : StartEvent(New<LoadingScreenStartEventContext>()), FinishEvent(New<LoadingScreenFinishEventContext>()) {}

OperationLoadingContext::~OperationLoadingContext() = default;

// --- The layouts

void OperationLoadingContext::ShowBriefing(Ptr<LoadingScreenStartEventContext> briefing) {
  SetLayout(LoadingScreenType::StartEvent, "", Progress::Hidden);
  StartEvent = std::move(briefing);
  LoadingTouchHandlerActive = false;
}

static std::string GetBackground(const std::string& mapName) {
  static const std::map<std::string, std::string> scenes = {
      {"converted_map01_village_new", "Village"},  {"converted_map02_highway", "Highway"},
      {"converted_map03_trainstation", "Station"}, {"converted_map04_shopping", "Shopping"},
      {"converted_map05_industryport", "Harbour"}, {"converted_map06_forest", "Forest"},
      {"converted_map07_airport", "Airport"},      {"converted_map01_snow", "Snow"},
  };
  const auto found = scenes.find(mapName);
  return found == scenes.end() ? "Title" : found->second;
}

void OperationLoadingContext::ShowStart(Ptr<LoadingScreenStartEventContext> briefing) {
  SetLayout(LoadingScreenType::StartEvent, GetBackground(briefing->MapName), Progress::Shown);
  StartEvent = std::move(briefing);
  LoadingTouchHandlerActive = true;
}

void OperationLoadingContext::ShowResult(Ptr<LoadingScreenFinishEventContext> debriefing, const std::string& picture) {
  core::StopwatchSystem::Go("RTE unloading");
  SetLayout(LoadingScreenType::FinishEvent, "Title", Progress::Hidden);
  LoadingScreenSprite = picture;
  IgnoreTouch = true;
  BackToHQArrowActive = TutorialState::IsTutorialActive;
  // Repeating a won event costs REP, and the tutorial's next lesson waits in the HQ.
  ShowReplayButton = !debriefing->Victorious && TutorialState::Allows(Gate::Replay);
  FinishEvent = std::move(debriefing);
}

void OperationLoadingContext::SetRepeatNumber(int number) {
  RepeatNumber = number;
  UpdateShowRepeatButton();
}

void OperationLoadingContext::UpdateShowRepeatButton() {
  ShowRepeatButton = RepeatNumber <= MaxRepeat && TutorialState::Allows(Gate::Replay);
}

// --- The player's choices

static core::EventManager& Events() { return *core::Game::Current->EventManager; }

void OperationLoadingContext::OnTouch() {
  if (IgnoreTouch) return;
  IgnoreTouch = true;
  SceneManager::Instance->LoadingScreenManager->HideLoadingScreen();
  Events().QueueEvent(RealTimeOperationEvent::ResetExpBonus);
  Events().QueueEvent(RealTimeOperationEvent::ResetOperationTime);
  Events().QueueEvent(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, 0);
  for (const auto& music : World::FindAll<audio::FadeClipOnSceneChange>())
    if (music->SceneName == SceneManager::RealTimeSceneId) music->fadeToRandomMusic();
}

// Ignored until the HQ has loaded, so that the player never sees half of it.
void OperationLoadingContext::OnBackToHQ() {
  if (IgnoreTouch) return;
  if (TutorialState::IsInFirstMission()) return SceneManager::Instance->RestartGameAfterTutorialMission();
  Events().QueueEvent(tutorial::TutorialEvent::HQWasOpened);
  SceneManager::Instance->LoadingScreenManager->ReturnToHq();
  Events().QueueEvent(infoscreen::InfoScreenEvent::CheckForRteInfoScreen);
}

}  // namespace vantor::realtimeoperations
