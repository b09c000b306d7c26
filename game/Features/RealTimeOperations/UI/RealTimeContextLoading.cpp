#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Contexts/OperationObjectivesPanelContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"
#include "game/Features/RealTimeOperations/Missions/Mission01.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitCallIn.h"
#include "game/Features/Scalings/Events/ScalingEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;
using shell::WindowManager;

void RealTimeContext::ListenToLoading() {
  Listen(RealTimeOperationEvent::LoadInitPhaseZero, &RealTimeContext::OnLoadPhaseZero);
  Listen(RealTimeOperationEvent::LoadInitPhaseOne, &RealTimeContext::OnLoadPhaseOne);
  Listen(RealTimeOperationEvent::LoadInitPhaseTwo, &RealTimeContext::OnLoadPhaseTwo);
  Listen(RealTimeOperationEvent::LoadInitPhaseThree, &RealTimeContext::OnLoadPhaseThree);
  Listen(RealTimeOperationEvent::LoadInitPhaseFour, &RealTimeContext::OnLoadPhaseFour);
  Listen(RealTimeOperationEvent::LoadInitPhaseFive, &RealTimeContext::OnLoadPhaseFive);
  Listen(RealTimeOperationEvent::LoadRTETriggerScript, &RealTimeContext::OnLoadRTETriggerScript);
  Listen(trigger::TriggerOperationEvent::StartInitializedTriggerScript, &RealTimeContext::OnStartInitializedTriggerScript);
  Listen(RealTimeOperationEvent::LoadRealTimeUI, &RealTimeContext::OnLoadRealTimeUI);
}

void RealTimeContext::OnLoadPhaseZero() {
  isLoading = true;
  isAborted = false;
  EventManager->QueueEvent(RealTimeOperationEvent::OperationInitialized);
}

// --- The operation and its map

void RealTimeContext::OnLoadPhaseOne() {
  BehaviourEventHubs::ResetBehaviourEventInstances();
  callIn->Begin(*start, *operationData);
  Operation = CreateOperation();
  // A long pause must not cost the player the operation. The blocker ends with it.
  if (const auto pause = shell::ApplicationPauseBehavior::Instance) pause->BlockRestart(Operation);
  if (!As<MissionBase>(Operation)) EventManager->QueueEvent(scalings::ScalingSystemAction::SetDifficultyLevel, operationData->Difficulty);
  Operation->SetOperationData(operationData);
  Operation->UseFixEventGroup = fixEventGroup.has_value();
  Operation->FixEventGroupID = std::exchange(fixEventGroup, {}).value_or(-1);
  Operation->PromisedTYP(start->RewardedTYP);
  ShowOperationData();
  WindowManager::Instance->StartRoutine(Operation->Initialize(this, EventManager));
}

Ptr<OperationBase> RealTimeContext::CreateOperation() {
  const auto& id = operationData->ServerId;
  if (id.empty()) {
    Logger(this).LogWarning("There is no valid operationData.");
  } else if (TutorialState::IsTutorialEvent(id)) {
    if (CreateTutorialMission) return CreateTutorialMission();
  } else if (operationData->OperationType == "Mission") {
    if (id == "Mission01") return New<Mission01>();
    Logger(this).LogError("It is impossible to create a secific mission class.");
  }
  return New<RealTimeEvent>();
}

void RealTimeContext::ShowOperationData() {
  auto region = New<player::ChangeRegionData>();
  region->Region = "Region.Mission.Name";
  region->Mission = operationData->MapName;
  EventManager->QueueEvent(player::PlayerAction::ChangeRegion, region);
  ServerId = operationData->ServerId;
  MapName = operationData->MapName;
  EventTypeSprite = ToName(operationData->EventType);
  SeasonalEvent = EventTypeSprite.Get() == "Oktoberfest";
  ObjectiveContext->EventTitle = EntityManager->GetComponent<shop::ItemViewComponent>(start->OperationEntityId)->Name;
  ObjectiveContext->SetEventDifficulty(std::max(operationData->Difficulty, 1));
  if (TutorialState::Allows(Gate::OperationExit)) EventManager->FireImmediately(RealTimeOperationEvent::ShowHQButton, true);
}

void RealTimeContext::OnUpdateLoadingProgress(float progress) { EventManager->QueueEvent(shell::LoadingEvent::IncreaseProgress, progress); }

// --- Loading phases; the operation reports when each is done

void RealTimeContext::OnLoadPhaseTwo() { Operation->InitPhaseTwoHideUnusedEventTargets(); }
void RealTimeContext::OnLoadPhaseThree() { Operation->InitPhaseThreeInitPath(); }
void RealTimeContext::OnLoadPhaseFour() { Operation->InitPhaseFourInitObjectives(); }

void RealTimeContext::OnLoadPhaseFive() {
  Operation->InitPhaseFiveInitCamera();
  EventManager->QueueEvent(hints::HintAction::ClearHintList);
}

void RealTimeContext::SceneIsLoaded() { EventManager->QueueEvent(RealTimeOperationEvent::SceneLoaded); }
void RealTimeContext::HideUnusedEventTarget() { EventManager->QueueEvent(RealTimeOperationEvent::HideUnusedEventTarget); }
void RealTimeContext::InitPath() { EventManager->QueueEvent(RealTimeOperationEvent::InitPath); }
void RealTimeContext::InitCamera() { EventManager->QueueEvent(RealTimeOperationEvent::InitCamera); }

static Ptr<List<Ptr<Objective>>> ListObjectives(const OperationBase& operation) {
  const auto objectives = operation.GetObjectives();
  return New<List<Ptr<Objective>>>(objectives.begin(), objectives.end());
}

void RealTimeContext::InitObjectivesPanel() {
  EventManager->QueueEvent(RealTimeOperationEvent::ObjectivesLoaded, ListObjectives(*Operation));
}

void RealTimeContext::UpdateObjectivesPanel() {
  if (Operation) EventManager->QueueEvent(RealTimeOperationEvent::ObjectivesUpdated, ListObjectives(*Operation));
}

// --- Trigger scripts

void RealTimeContext::OnLoadRTETriggerScript() {
  awaitedTriggerScripts = 0;
  for (const auto& id : operationData->OperationTriggerEntityID) {
    if (id == "None") continue;
    ++awaitedTriggerScripts;
    EventManager->QueueEvent(trigger::TriggerOperationAction::LoadTriggerScript, id);
  }
  if (awaitedTriggerScripts == 0) EventManager->QueueEvent(RealTimeOperationEvent::RTETriggerScriptLoaded);
}

void RealTimeContext::OnStartInitializedTriggerScript(int entityId) {
  if (awaitedTriggerScripts == 0) return;
  if (--awaitedTriggerScripts == 0) EventManager->QueueEvent(RealTimeOperationEvent::RTETriggerScriptLoaded);
  if (const auto script = entityId > 0 ? EntityManager->GetComponent<trigger::TriggerExpressionComponent>(entityId) : nullptr)
    Operation->InitTriggerScript(*script);
  else
    Logger(this).LogError("You try to load an unknown tritgger script.");
}

// --- The HUD

void RealTimeContext::OnLoadRealTimeUI() {
  ShowScreenCapture = false;
  ingameUIWindows.clear();
  for (const char* id : {HUDOperationId, HudBlockId, HUDSupervisorId, HudHintArrowId})
    ingameUIWindows.push_back(WindowManager::Instance->OpenWindow(id, this));
  EventManager->QueueEvent(RealTimeOperationEvent::UILoaded);
  WindowManager::Instance->WindowOpened.Add(this, &RealTimeContext::WindowOpened);
  WindowOpened();  // windows that were kept are open at once
  EventManager->QueueEvent(tutorial::OneTimeHintEvents::FastAlertInformation);
}

void RealTimeContext::WindowOpened() {
  if (std::ranges::any_of(ingameUIWindows, [](const auto& window) { return window && !window->IsLoaded(); })) return;
  WindowManager::Instance->WindowOpened.Remove(this, &RealTimeContext::WindowOpened);
  Operation->OnHudOpened();
  EventManager->QueueEvent(RealTimeOperationEvent::UIInitialized);
}

}  // namespace vantor::realtimeoperations
