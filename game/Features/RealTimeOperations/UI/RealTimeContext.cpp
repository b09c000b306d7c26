#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"

#include "engine/Graphics/Camera.h"
#include "engine/Storage/Device.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Camera/CameraUtils.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Cutscene/Contexts/CutsceneContext.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Contexts/OperationObjectivesPanelContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RealTimeOperations/Events/CallinUnitData.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/OperationResultPresenter.h"
#include "game/Features/RealTimeOperations/UI/UnitCallIn.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Input/BlockContext.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::realtimeoperations {

using operations::MissionOutcome;
using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;
using shell::LoadingEvent;

FIELDS_OF(RealTimeContext, BASE(shell::HudContext), Region, ObjectiveContext, AlertingContext, RescueTeamContext, IngameRingMenuContext,
          OutsideViewHints, Cutscene, Running, OperationTime, OperationTimeText, MapName, ServerId, EventTypeSprite, SeasonalEvent,
          ShowScreenCapture, ScreenCaptureSprite, IsDebug, OnReturnToBase, OnCheatAvailableUnits)

RealTimeContext::RealTimeContext() : RealTimeContext(New<HudContext>().Get()) {}

RealTimeContext::RealTimeContext(const HudContext* root) : HudContext(root), IsDebug(Device::Current().IsDevelopmentBuild) {
  callIn = AddSubContext<UnitCallIn>(this);
  result = AddSubContext<OperationResultPresenter>(this);
  Region = AddSubContext<player::RegionStatusContext>();
  ObjectiveContext = AddSubContext<operations::OperationObjectivesPanelContext>();
  RescueTeamContext = AddSubContext<rescueteamoverview::RescueTeamOverviewContext>();  // before the panel, which copies its lists
  AlertingContext = AddSubContext<OperationAlertingContext>(this);
  IngameRingMenuContext = AddSubContext<ui::RingMenuContext>();
  OutsideViewHints = AddSubContext<hints::OutsideViewHintsContext>();
  Cutscene = AddSubContext<cutscene::CutsceneContext>();
}

RealTimeContext::~RealTimeContext() = default;

void RealTimeContext::SetEventListeners() {
  Listen(LoadingEvent::RealTimeSceneLoading, &RealTimeContext::OnRealTimeSceneLoading);
  Listen(LoadingEvent::GameSceneLoading, &RealTimeContext::OnGameSceneLoading);
  Listen(LoadingEvent::RealTimeEventLoadingFinished, &RealTimeContext::OnEnableUpdate);
  Listen(LoadingEvent::RescueBaseLoadingFinished, &RealTimeContext::OnDisableUpdate);
  Listen(RealTimeOperationAction::StartRealTimeOperation, &RealTimeContext::OnStartRealTimeOperation);
  Listen(LoadingSelectEventEvent::Back, &RealTimeContext::OnStartRefused);
  Listen(RealTimeOperationAction::FinishRealTimeOperation, &RealTimeContext::OnFinishRealTimeOperation);
  Listen(RealTimeOperationAction::CancelRealTimeOperation, &RealTimeContext::OnFinishRealTimeOperation);
  Listen(RealTimeOperationEvent::OperationStarted, &RealTimeContext::OnOperationStarted);
  Listen(RealTimeOperationEvent::OperationShowResult, &RealTimeContext::OnOperationShowResult);
  Listen(RealTimeOperationEvent::OperationUseFixEventGroup, &RealTimeContext::OnUseFixEventGroup);
  Listen(RealTimeOperationEvent::ResetOperationTime, &RealTimeContext::OnResetOperationTime);
  Listen(RealTimeOperationEvent::ResetExpBonus, &RealTimeContext::OnResetExpBonus);
  Listen(RealTimeOperationEvent::SetFastAlarmExtraCostPayed, &RealTimeContext::OnSetFastAlarmExtraCostPayed);
  Listen(RealTimeOperationEvent::ScreenCapture, &RealTimeContext::OnScreenCapture);
  Listen(RealTimeOperationEvent::HideUI, &RealTimeContext::HideUI);
  Listen(RealTimeOperationEvent::ShowUI, &RealTimeContext::ShowUI);
  Listen(cutscene::CutsceneEvent::CutsceneStarted, &RealTimeContext::OnCutsceneStarted);
  Listen(cutscene::CutsceneEvent::CutsceneFinished, &RealTimeContext::OnCutsceneFinished);
  ListenToLoading();
}

void RealTimeContext::DeInit() {
  GameContext::DeInit();
  Operation = nullptr;
}

void RealTimeContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (Operation && !isLoading) {
    Operation->Update(seconds);
    if (Running) SetOperationTime(Operation->OperationTime);
  }
  callIn->UpdateSpawnPresets(seconds);
}

// --- The start

void RealTimeContext::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data) {
  start = data;
  operationData = EntityManager->GetComponent<operations::OperationDataComponent>(data->OperationEntityId)->Data;
  AlertingContext->PlayerEntityId = data->PlayerEntityId;
  AlertingContext->OnOperationStarted(operationData->MaxVehicles, operationData->MaxHelicopter, operationData->MaxShips,
                                      operationData->MaxAirplanes);
  if (diagnostics::CheatCallInPresets::IsActive) EventManager->QueueEvent(units::UnitEvent::CheatAvailableUnits);
}

void RealTimeContext::OnEnableUpdate() {
  UpdateDisabled = isLoading = false;
  if (isAborted) ShowAbortDialog();
}

void RealTimeContext::OnDisableUpdate() {
  UpdateDisabled = true;
  IsInRealTimeMap = false;
}

void RealTimeContext::OnResetOperationTime() {
  if (Operation) Operation->ResetOperationTime();
  SetOperationTime(0);
}

void RealTimeContext::OnResetExpBonus() {
  if (Operation) Operation->ResetExpBonus();
}

void RealTimeContext::OnSetFastAlarmExtraCostPayed(int cost) {
  if (Operation) Operation->SetFastAlarmExtraCostPayed(cost);
}

// --- The HUD

std::string RealTimeContext::FormatTime(float time) {
  const int seconds = static_cast<int>(time);
  return time == 0 ? "--:--:--" : Format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
}

void RealTimeContext::SetOperationTime(float time) {
  if (std::ceil(time) != std::ceil(OperationTime) || time == 0) OperationTimeText = FormatTime(time);
  OperationTime = time;
}

void RealTimeContext::HideUI() {
  for (const auto& window : ingameUIWindows)
    if (window && window->WindowId != HudBlockId && window->WindowId != HUDSupervisorId) window->Hide();
}

void RealTimeContext::ShowUI() {
  for (const auto& window : ingameUIWindows)
    if (window) window->Show();
}

void RealTimeContext::OnCutsceneStarted() {
  HideUI();
  EventManager->QueueEvent(input::BlockEvent::BlockEverything, true);
}

void RealTimeContext::OnCutsceneFinished() {
  ShowUI();
  EventManager->QueueEvent(input::BlockEvent::BlockEverything, false);
  if (!Operation) return;
  Operation->OnCutscneFinished();
  Operation->StartObjectives();
  EventManager->QueueEvent(tutorial::TutorialSystemEvent::TutorialSceneStarted);
}

// --- Calling units in

void RealTimeContext::CallSpecialForce(const std::string& unitType) {
  auto call = New<CallinUnitData>();
  call->UnitType = unitType;
  EventManager->QueueEvent(RealTimeOperationEvent::UnitCallInRequestType, call);
}

void RealTimeContext::OnUnitCalledBack(const std::string& unitType) {
  if (!unitType.empty()) EventManager->QueueEvent(RealTimeOperationEvent::UnitCallBackRequest, unitType);
}

int RealTimeContext::GetNumberOfOtherSpawns() const { return callIn->NumberOfOtherSpawns; }

void RealTimeContext::AddOtherSpawns(int count) { callIn->NumberOfOtherSpawns = std::max(callIn->NumberOfOtherSpawns + count, 0); }

void RealTimeContext::OnCheatAvailableUnits() {
  if (IsDebug) EventManager->FireImmediately(units::UnitEvent::CheatAvailableUnits);
}

// --- The end

Ptr<backend::realtimeoperations::ServerOperationResult> RealTimeContext::SendOperationFinished(
    float usedTime, MissionOutcome outcome, std::vector<std::string> successfulTargetStates, std::vector<std::string> failedTargetStates,
    std::map<player::Counter, int> counters, int expBonus) {
  constexpr float delay = 0.5f;
  CloseRingMenu();  // one that opened in this very frame would pause play, and the delay with it
  auto finish = New<operations::FinishRealTimeOperationData>();
  finish->SuccessfulTargetStates = std::move(successfulTargetStates);
  finish->FailedTargetStates = std::move(failedTargetStates);
  finish->Result = New<backend::realtimeoperations::ServerOperationResult>();
  finish->Result->UsedTime = usedTime;
  finish->Result->Outcome = outcome;
  finish->Result->FinishedEventType = operationData->EventType;
  finish->Result->Counters = std::move(counters);
  finish->Result->ExpBonus = expBonus;
  EventManager->FireDelayed(delay, RealTimeOperationAction::FinishRealTimeOperation, finish);
  return finish->Result;
}

void RealTimeContext::OnReturnToBase() {
  if (!Operation || !Operation->IsOperationTimerRunning()) return;
  auto question = New<ui::InformationWindowContext>();
  question->Title = "Operation.ReturnToBase.Title";
  question->Text = "Operation.ReturnToBase.Text";
  question->ButtonOkay = "OK";
  question->Modal = true;
  question->Action = New<GameEvent>(RealTimeOperationAction::CancelRealTimeOperation);
  shell::WindowManager::Instance->OpenWindow(ui::InformationWindowContext::InformationDialogId, question);
  GameSession::Instance().StopEventTime();
}

// During loading the dialog waits for the remaining steps, because only a loaded operation can be cancelled.
void RealTimeContext::AbortOperation() {
  if (!std::exchange(isAborted, true) && !isLoading) ShowAbortDialog();
}

void RealTimeContext::ShowAbortDialog() {
  const auto cancel = [events = EventManager](const Value&) {
    shell::SceneManager::Instance->LoadingScreenManager->ResumePlay();
    events->QueueEvent(RealTimeOperationAction::CancelRealTimeOperation);
  };
  shell::WindowUtils::ShowErrorDialog("Operation.Start.Error.Title", "Operation.Unplayable.Text", cancel, false);
}

void RealTimeContext::OnFinishRealTimeOperation() {
  if (!Running) return;
  callIn->ClearSpawnPresetList();
  if (Operation) Operation->StopOperationTimer();
  AlertingContext->CloseOrderListWindow();
  Running = false;
}

void RealTimeContext::OnScreenCapture() { shell::SceneManager::Instance->StartRoutine(CaptureScreen()); }

Routine RealTimeContext::CaptureScreen() {
  co_await EndOfFrame();
  ScreenCaptureSprite = Camera::GetMain() ? camera::CameraUtils::CaptureScreen() : "";  // a full-screen window turns the camera off
  ShowScreenCapture = true;
}

void RealTimeContext::OnOperationShowResult(const Ptr<operations::OperationShowResultData>& data) {
  shell::SceneManager::Instance->StartRoutine(result->ShowResult(data, start));
}

int RealTimeContext::GetLeagueBonusReward(const std::string& rewardType) const { return result->GetLeagueBonusReward(rewardType); }

void RealTimeContext::ReturnToHQ(MissionOutcome outcome) {
  EventManager->QueueEvent(RealTimeOperationEvent::OperationConfirmedResult, outcome);
  EventManager->QueueEvent(hints::HintAction::ClearHintList);
  CleanupOperation();
}

void RealTimeContext::CleanupOperation() {
  Operation->UnsetObjectives();
  Operation->CleanTriggerScript();
  Operation->Destroy();
  Operation = nullptr;
  ingameUIWindows.clear();
}

}  // namespace vantor::realtimeoperations
