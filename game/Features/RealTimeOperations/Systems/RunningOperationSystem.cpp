#include "game/Features/RealTimeOperations/Systems/RunningOperationSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"
#include "game/Features/RealTimeOperations/Game/UnitPool.h"
#include "game/Features/RealTimeOperations/Missions/Mission01.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"
#include "game/Features/Scalings/Events/ScalingEvents.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;
using shell::LoadingEvent;

static GameSession& Session() { return GameSession::Instance(); }

// One that can't be played stays so, whatever is still loaded of it.
static void StepTo(OperationPhase phase) { CurrentOperation::Phase = std::max<OperationPhase>(CurrentOperation::Phase, phase); }

void RunningOperationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  using Self = RunningOperationSystem;
  GameSystem::Init(configuration);
  Listen(RealTimeOperationAction::StartRealTimeOperation, &Self::OnStart);
  Listen(LoadingSelectEventEvent::Back, &Self::OnStartRefused);
  Listen(RealTimeOperationEvent::OperationStarted, &Self::OnOperationStarted);
  Listen(RealTimeOperationEvent::OperationUseFixEventGroup, &Self::OnUseFixEventGroup);

  Listen(LoadingEvent::RealTimeSceneLoading, &Self::OnRealTimeSceneLoading);
  Listen(RealTimeOperationEvent::LoadInitPhaseZero, &Self::OnLoadPhaseZero);
  Listen(RealTimeOperationEvent::LoadInitPhaseOne, &Self::OnLoadPhaseOne);
  Listen(RealTimeOperationEvent::LoadInitPhaseTwo, &Self::OnLoadPhaseTwo);
  Listen(RealTimeOperationEvent::LoadInitPhaseThree, &Self::OnLoadPhaseThree);
  Listen(RealTimeOperationEvent::LoadInitPhaseFour, &Self::OnLoadPhaseFour);
  Listen(RealTimeOperationEvent::LoadRTETriggerScript, &Self::OnLoadRTETriggerScript);
  Listen(trigger::TriggerOperationEvent::StartInitializedTriggerScript, &Self::OnStartInitializedTriggerScript);
  Listen(RealTimeOperationEvent::LoadInitPhaseFive, &Self::OnLoadPhaseFive);
  Listen(RealTimeOperationEvent::UIInitialized, &Self::OnHudOpened);
  Listen(LoadingEvent::RealTimeEventLoadingFinished, &Self::OnLoaded);

  Listen(RealTimeOperationEvent::UnitCalledIn, &Self::OnUnitCalledIn);
  Listen(RealTimeOperationEvent::PresetUnitsCalledIn, &Self::OnPresetUnitsCalledIn);
  Listen(RealTimeOperationEvent::UnitCalledBack, &Self::OnUnitCalledBack);
  Listen(cutscene::CutsceneEvent::CutsceneFinished, &Self::OnCutsceneFinished);
  Listen(RealTimeOperationEvent::ResetOperationTime, &Self::OnResetOperationTime);
  Listen(RealTimeOperationEvent::ResetExpBonus, &Self::OnResetExpBonus);
  Listen(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, &Self::OnSetFastAlarmExtraCostPayed);

  Listen(RealTimeOperationAction::FinishRealTimeOperation, &Self::OnDecided);
  Listen(RealTimeOperationAction::CancelRealTimeOperation, &Self::OnDecided);
  Listen(RealTimeOperationEvent::OperationConfirmedResult, &Self::OnConfirmedResult);
}

void RunningOperationSystem::UpdateSystem(float seconds) {
  GameSystem::UpdateSystem(seconds);
  if (GameSession::IsInRealTimeOperation()) Session().Operation->Update(seconds);
}

// --- The start

void RunningOperationSystem::OnStart() { CurrentOperation::Phase = OperationPhase::Starting; }

void RunningOperationSystem::OnStartRefused() { CurrentOperation::Phase = OperationPhase::None; }

void RunningOperationSystem::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data) { start = data; }

void RunningOperationSystem::OnRealTimeSceneLoading() { StepTo(OperationPhase::Loading); }

// --- Loading: each phase is answered when it is done

void RunningOperationSystem::OnLoadPhaseZero() { EventManager->QueueEvent(RealTimeOperationEvent::OperationInitialized); }

void RunningOperationSystem::OnLoadPhaseOne() {
  BehaviourEventHubs::ResetBehaviourEventInstances();
  const auto data = EntityManager->GetComponent<operations::OperationDataComponent>(start->OperationEntityId)->Data;
  const auto operation = Create(*data);
  Session().Operation = operation;
  // A long pause must not cost the player the operation. The blocker ends with it.
  if (const auto pause = shell::ApplicationPauseBehavior::Instance) pause->BlockRestart(operation);
  if (!As<MissionBase>(operation)) EventManager->QueueEvent(scalings::ScalingSystemAction::SetDifficultyLevel, data->Difficulty);
  operation->SetOperationData(data);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCountChanged);
  operation->UseFixEventGroup = fixEventGroup.has_value();
  operation->FixEventGroupID = std::exchange(fixEventGroup, {}).value_or(-1);
  operation->Bonus.TYPtoShow = start->RewardedTYP;
  shell::SceneManager::Instance->StartRoutine(operation->Initialize(EventManager));
}

Ptr<OperationBase> RunningOperationSystem::Create(const operations::OperationData& data) const {
  const auto& id = data.ServerId;
  if (id.empty()) {
    Logger(this).LogWarning("There is no valid operationData.");
  } else if (TutorialState::IsTutorialEvent(id)) {
    if (CreateTutorialMission) return CreateTutorialMission();
  } else if (data.OperationType == "Mission") {
    if (id == "Mission01") return New<Mission01>();
    Logger(this).LogError("It is impossible to create a secific mission class.");
  }
  return New<RealTimeEvent>();
}

void RunningOperationSystem::OnLoadPhaseTwo() {
  Session().Operation->InitPhaseTwoHideUnusedEventTargets();
  EventManager->QueueEvent(RealTimeOperationEvent::HideUnusedEventTarget);
}

void RunningOperationSystem::OnLoadPhaseThree() {
  Session().Operation->InitPhaseThreeInitPath();
  EventManager->QueueEvent(RealTimeOperationEvent::InitPath);
}

void RunningOperationSystem::OnLoadPhaseFour() {
  StepTo(OperationPhase::Prepared);
  Session().Operation->InitPhaseFourInitObjectives();
  Session().Operation->InitObjectivesPanel();
}

void RunningOperationSystem::OnLoadRTETriggerScript() {
  awaitedTriggerScripts = 0;
  for (const auto& id : Session().Operation->OperationData->OperationTriggerEntityID) {
    if (id == "None") continue;
    ++awaitedTriggerScripts;
    EventManager->QueueEvent(trigger::TriggerOperationAction::LoadTriggerScript, id);
  }
  if (awaitedTriggerScripts == 0) EventManager->QueueEvent(RealTimeOperationEvent::RTETriggerScriptLoaded);
}

void RunningOperationSystem::OnStartInitializedTriggerScript(int entityId) {
  if (awaitedTriggerScripts == 0) return;
  if (--awaitedTriggerScripts == 0) EventManager->QueueEvent(RealTimeOperationEvent::RTETriggerScriptLoaded);
  if (const auto script = entityId > 0 ? EntityManager->GetComponent<trigger::TriggerExpressionComponent>(entityId) : nullptr)
    Session().Operation->InitTriggerScript(*script);
  else
    Logger(this).LogError("You try to load an unknown tritgger script.");
}

void RunningOperationSystem::OnLoadPhaseFive() {
  Session().Operation->InitPhaseFiveInitCamera();
  EventManager->QueueEvent(RealTimeOperationEvent::InitCamera);
  EventManager->QueueEvent(hints::HintAction::ClearHintList);
}

void RunningOperationSystem::OnHudOpened() { Session().Operation->OnHudOpened(); }

void RunningOperationSystem::OnLoaded() {
  StepTo(OperationPhase::Opening);
  Session().Operation->Begin();
  ExplainIfUnplayable();
}

// --- Play

void RunningOperationSystem::OnUnitCalledIn(const std::string& unitType) {
  const auto operation = Session().Operation;
  if (!operation) return;
  operation->UnitPool->OnUnitCalledIn(unitType);
  operation->UnitPool->Update(*operation);
  UnitCallinComponent::Add(unitType);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCountChanged);
}

void RunningOperationSystem::OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes) {
  for (const auto& unitType : *unitTypes) OnUnitCalledIn(unitType);
}

void RunningOperationSystem::OnUnitCalledBack(const std::string& unitType) {
  const auto operation = Session().Operation;
  if (!operation) return;
  operation->UnitPool->OnUnitCalledBack(unitType);
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCountChanged);
}

void RunningOperationSystem::OnCutsceneFinished() {
  if (!CurrentOperation::IsWithin(OperationPhase::Prepared, OperationPhase::Opening)) return;  // it was ended meanwhile
  const auto operation = Session().Operation;
  operation->OnCutscneFinished();
  operation->StartObjectives();
  ExplainIfUnplayable();
  EventManager->QueueEvent(tutorial::TutorialSystemEvent::TutorialSceneStarted);
}

void RunningOperationSystem::OnResetOperationTime() {
  if (const auto operation = Session().Operation) operation->ResetOperationTime();
}

void RunningOperationSystem::OnResetExpBonus() {
  if (const auto operation = Session().Operation) operation->Bonus.ResetExpBonus();
}

void RunningOperationSystem::OnSetFastAlarmExtraCostPayed(int cost) {
  if (const auto operation = Session().Operation) operation->FastAlarmExtraCostPayed = cost;
}

// --- The end

void RunningOperationSystem::ExplainIfUnplayable() const {
  if (CurrentOperation::Phase != OperationPhase::Unplayable || !shell::LoadingSystem::IsRTELoaded) return;
  const auto cancel = [events = EventManager](const Value&) {
    shell::SceneManager::Instance->LoadingScreenManager->ResumePlay();
    events->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
  };
  shell::WindowUtils::ShowErrorDialog("Operation.Start.Error.Title", "Operation.Unplayable.Text", cancel, false);
}

void RunningOperationSystem::OnDecided() {
  UnitCallinComponent::ClearList();
  if (Session().Operation)
    StepTo(OperationPhase::Reported);
  else
    CurrentOperation::Phase = OperationPhase::None;
}

void RunningOperationSystem::OnConfirmedResult() {
  EventManager->QueueEvent(hints::HintAction::ClearHintList);
  Session().OnFinishOperation();
}

}  // namespace vantor::realtimeoperations
