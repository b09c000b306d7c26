#include "game/Features/Tutorial/Systems/TutorialSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Lessons/TutorialStep02.h"
#include "game/Features/Tutorial/Lessons/TutorialStep04.h"
#include "game/Features/Tutorial/Lessons/TutorialStep06.h"
#include "game/Features/Tutorial/Lessons/TutorialStep08.h"
#include "game/Features/Tutorial/Lessons/TutorialStep10.h"
#include "game/Features/Tutorial/Missions/TutorialStep01.h"
#include "game/Features/Tutorial/Missions/TutorialStep03.h"
#include "game/Features/Tutorial/Missions/TutorialStep05.h"
#include "game/Features/Tutorial/Missions/TutorialStepSpecialUnit.h"
#include "game/Features/Tutorial/Systems/TutorialHqWatcher.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::tutorial {

using automissions::AutoMissionEvent;
using backend::MessageErrorCodes;
using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;
using supervisors::SupervisorsEvent;

static constexpr int stepCount = static_cast<int>(MainStep::Farewell) + 1;
static constexpr const char* realmKey = "realm";  // any value means that the tutorial is over
static constexpr const char* mainRealm = "main";
static constexpr const char* statusKey = "tutorial";
static constexpr const char* specialUnitsKey = "tutorial_special_units";

TutorialSystem::TutorialSystem() = default;
TutorialSystem::~TutorialSystem() = default;

void TutorialSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(TutorialSystemEvent::LoadTutorialStatus, &TutorialSystem::OnLoadTutorialStatus);
  Listen(TutorialSystemEvent::TutorialInit, &TutorialSystem::OnInitTutorial);
  Listen(TutorialSystemEvent::RequestTutorialEvent, &TutorialSystem::OnRequestTutorialEvent);
  Listen(TutorialSystemEvent::StartTutorialScene, &TutorialSystem::OnGameSceneLoaded);
  Listen(TutorialSystemEvent::TutorialSceneStarted, &TutorialSystem::OnTutorialStepStarted);
  Listen(TutorialEvent::HQWasOpened, &TutorialSystem::OnHqOpened);
  Listen(TutorialSystemEvent::SaveProgress, &TutorialSystem::OnSaveProgress);
  Listen(TutorialSystemEvent::SaveSpecialUnitsReceived, &TutorialSystem::SaveSpecialUnitReceived);
  Listen(TutorialSystemEvent::TutorialStepFinished, &TutorialSystem::OnTutorialMainStepFinished);
  Listen(TutorialSystemEvent::ForceFinishTutorial, &TutorialSystem::ForceFinishTutorial);
  Listen(TutorialSystemEvent::SkipTutorial, &TutorialSystem::ForceFinishTutorial);
  Listen(RealTimeOperationAction::StartRealTimeOperation, &TutorialSystem::SaveCurrentEventId);
  Listen(RealTimeOperationEvent::EventFinished, &TutorialSystem::OnOperationWon);
  hqWatcher = New<TutorialHqWatcher>(EventManager, EntityManager);
  hqWatcher->Init();
}

void TutorialSystem::UpdateSystem(float) {
  if (const auto step = runningStep; step && step->IsRunning()) step->Update();
}

// --- Loading the status

void TutorialSystem::OnLoadTutorialStatus() {
  if (TutorialState::SkipTutorialForDebug) return EventManager->QueueEvent(TutorialSystemEvent::TutorialStatusLoaded);
  const auto onError = Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX);
  Backend->UserRegistry->Get<std::string>(realmKey, Then(&TutorialSystem::OnRealmStatusSuccess), onError);
  Backend->UserRegistry->GetOrDefault<StoredSpecialUnits>(specialUnitsKey, Then(&TutorialSystem::OnTutorialSpecialUnitSuccess), onError);
}

void TutorialSystem::OnRealmStatusSuccess(const std::optional<std::string>& realm) {
  if (realm) return TutorialLoaded(false, 0, 0);
  Backend->UserRegistry->GetOrDefault<StoredStatus>(statusKey, Then(&TutorialSystem::OnTutorialStatusSuccess),
                                                    Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void TutorialSystem::OnTutorialStatusSuccess(const StoredStatus& status) {
  const bool isActive = status.IsTutorialActive && status.TutorialProgress < stepCount;
  if (!isActive) Store(realmKey, std::string(mainRealm));
  TutorialLoaded(isActive, std::max(status.TutorialProgress, 0), status.TutorialSubStepProgress);
}

void TutorialSystem::OnTutorialSpecialUnitSuccess(const StoredSpecialUnits& units) {
  TutorialState::SpecialFireUnitsRecieved = units.SpecialFireUnitsRecieved;
  TutorialState::SpecialRescueUnitsRecieved = units.SpecialRescueUnitsRecieved;
  Logger(this).LogInfo("Tutorial special unit status loaded.");
}

void TutorialSystem::TutorialLoaded(bool isActive, int progress, int subStepProgress) {
  TutorialState::IsTutorialActive = isActive;
  tutorialProgress = progress;
  tutorialSubStepProgress = subStepProgress;
  EventManager->QueueEvent(TutorialSystemEvent::TutorialStatusLoaded);
  if (!isActive) hqWatcher->DeInit();
}

// --- The main steps

const char* TutorialSystem::GetMissionName() const {
  switch (static_cast<MainStep>(tutorialProgress)) {
    case MainStep::FirstOperation:
      return TutorialState::MissionName01;
    case MainStep::SecondOperation:
      return TutorialState::MissionName02;
    case MainStep::ThirdOperation:
      return TutorialState::MissionName03;
    case MainStep::FirstHelicopter:
    case MainStep::SecondHelicopter:
      return TutorialState::SpecialFireUnitsRecieved ? TutorialState::MissionName04 : TutorialState::MissionName05;
    default:
      return nullptr;
  }
}

Ptr<TutorialStep> TutorialSystem::CreateStep() const {
  switch (static_cast<MainStep>(tutorialProgress)) {
    case MainStep::FirstOperation:
      return New<TutorialStep01>();
    case MainStep::FirstDepots:
      return New<TutorialStep02>(hqWatcher->Depots);
    case MainStep::SecondOperation:
      return New<TutorialStep03>();
    case MainStep::TowCarDepot:
      return New<TutorialStep04>(hqWatcher->Depots);
    case MainStep::ThirdOperation:
      return New<TutorialStep05>();
    case MainStep::ErrandReward:
      return New<TutorialStep06>();
    case MainStep::BackToTheMap:
      return New<TutorialStep08>();
    case MainStep::FirstHelicopter:
    case MainStep::SecondHelicopter:
      return New<TutorialStepSpecialUnit>();
    case MainStep::Farewell:
      return New<TutorialStep10>();
  }
  return nullptr;
}

void TutorialSystem::OnInitTutorial() {
  if (!TutorialState::IsTutorialActive) Logger(this).LogError("Tutorial is not active but will still be initialiazid.");
  EventManager->QueueEvent(shell::LoadingEvent::TutorialLoadingFinish, GetMissionName() != nullptr);
}

void TutorialSystem::OnRequestTutorialEvent() {
  if (const auto* mission = GetMissionName())
    EventManager->QueueEvent(RealTimeOperationEvent::RequestTutorialEvent, std::string(mission));
  else
    EventManager->QueueEvent(TutorialSystemEvent::TutorialEventLoaded);
}

// Behind the result of the last operation, the next one waits until the player has read it.
static bool IsResultShown() {
  const auto& screens = *shell::SceneManager::Instance->LoadingScreenManager;
  return screens.IsShown() && screens.LoadingScreen->LoadingScreenTypeId == shell::LoadingScreenType::FinishEvent;
}

void TutorialSystem::OnGameSceneLoaded() {
  if (!TutorialState::IsTutorialActive) return;
  if (!GetMissionName())
    EventManager->QueueEvent(TutorialSystemEvent::TutorialSceneStarted);
  else if (!IsResultShown())
    StartMission();
  else
    isMissionWaiting = true;
}

void TutorialSystem::OnHqOpened() {
  if (std::exchange(isMissionWaiting, false) && TutorialState::IsTutorialActive) StartMission();
}

void TutorialSystem::StartMission() {
  EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, std::string(GetMissionName()));
}

void TutorialSystem::OnTutorialStepStarted() {
  if (!TutorialState::IsTutorialActive) return;
  EndRunningStep();
  TutorialState::CurrentStep = static_cast<MainStep>(tutorialProgress);
  runningStep = CreateStep();
  if (!runningStep) return Logger(this).LogError("Tutorial has no Step for progress:{0}", tutorialProgress);
  runningStep->Init(tutorialProgress + 1, EventManager, EntityManager);
  runningStep->Start(GetMissionName() ? 0 : tutorialSubStepProgress);  // an operation always begins again
}

void TutorialSystem::OnTutorialMainStepFinished() {
  if (!TutorialState::IsTutorialActive) return;
  EndRunningStep();
  tutorialSubStepProgress = 0;
  if (++tutorialProgress >= stepCount) TutorialFinished();
}

void TutorialSystem::EndRunningStep() {
  if (runningStep) std::exchange(runningStep, nullptr)->Abort();
}

// --- Saving

template <class T>
void TutorialSystem::Store(const char* key, const T& value) {
  Backend->UserRegistry->Put(key, value);
}

void TutorialSystem::OnSaveProgress() {
  if (runningStep) tutorialSubStepProgress = runningStep->GetProgress();
  SaveProgress();
}

// Its reward is booked now. Whoever closes the game during the debriefing must not play it again.
void TutorialSystem::OnOperationWon() {
  const MainStep won = TutorialState::CurrentStep;
  if (TutorialState::IsTutorialActive) StoreStatus(static_cast<int>(won) + 1, 0);
}

void TutorialSystem::SaveProgress() {
  if (!TutorialState::IsTutorialActive) Store(realmKey, std::string(mainRealm));
  StoreStatus(tutorialProgress, tutorialSubStepProgress);
}

void TutorialSystem::StoreStatus(int progress, int subStepProgress) {
  StoredStatus status;
  status.IsTutorialActive = TutorialState::IsTutorialActive;
  status.TutorialProgress = progress;
  status.TutorialSubStepProgress = subStepProgress;
  Store(statusKey, status);
}

void TutorialSystem::SaveSpecialUnitReceived() {
  StoredSpecialUnits units;
  units.SpecialRescueUnitsRecieved = TutorialState::SpecialRescueUnitsRecieved;
  units.SpecialFireUnitsRecieved = TutorialState::SpecialFireUnitsRecieved;
  Store(specialUnitsKey, units);
}

// --- The end

void TutorialSystem::ForceFinishTutorial() {
  if (!TutorialState::IsTutorialActive) return;
  EndRunningStep();
  tutorialProgress = stepCount;
  tutorialSubStepProgress = 0;
  TutorialFinished();
}

void TutorialSystem::TutorialFinished() {
  CleanUpTutorial();
  SaveProgress();
  EventManager->QueueEvent(FixedRTESystemEvent::StartFixedEventPhase);
  EventManager->QueueEvent(RealTimeOperationAction::RefreshEventsAfterTutorial);
  EventManager->QueueEvent(AutoMissionEvent::RefreshAutoEvent, true);
  EventManager->QueueEvent(analytics::FireBaseEvent::TutorialComplete);
}

void TutorialSystem::CleanUpTutorial() {
  using constructions::ConstructionAction;
  hqWatcher->DeInit();
  TutorialState::IsTutorialActive = false;
  for (const auto action : std::initializer_list<EventWith<std::string>>{ConstructionAction::SetSelectable, ConstructionAction::SetMovable})
    for (const char* typeId : {"B_HQ", BuiltDepots::FireRescue, BuiltDepots::Doctor, BuiltDepots::Ambulance, BuiltDepots::TowCar, "STREET"})
      EventManager->QueueEvent(action, std::string(typeId));
  EventManager->QueueEvent(RealTimeOperationEvent::SetHQUIInteractable, true);
  EventManager->QueueEvent(RealTimeOperationEvent::SetRTEUIInteractable, true);
  EventManager->QueueEvent(RealTimeOperationEvent::SetHQUIActive, true);
  EventManager->QueueEvent(HintArrowEvents::HideAllHintArrows);
  EventManager->QueueEvent(RealTimeOperationEvent::ArrowEvent, false);
  EventManager->QueueEvent(SupervisorsEvent::DismissHint);
  EventManager->QueueEvent(input::BlockEvent::DisableBlocking);
  EventManager->QueueEvent(ui::MenuBarUIEvent::BlockShopButtons, false);
  EventManager->QueueEvent(RealTimeOperationEvent::ShowHQButton, false);
  const int autoMissionCount = Backend->HqLevel->GetMaximumAE(Backend->HqLevel->GetCurrentHQLevel());
  for (int i = 0; i < autoMissionCount; ++i) EventManager->FireImmediately(AutoMissionEvent::RefreshAutoEvent, true);
}

// --- Services for the steps

void TutorialSystem::SaveCurrentEventId(const core::GameEvent& event) {
  auto id = event.EventData.AsOr<std::string>({});
  if (const int entityId = event.EventData.AsOr<int>(0); entityId > 0 && EntityManager->EntityIsAlive(entityId))
    if (const auto operation = EntityManager->GetComponent<operations::OperationIdComponent>(entityId)) id = operation->OperationId;
  if (!id.empty()) TutorialState::CurrentEventId = id;
}

}  // namespace vantor::tutorial
