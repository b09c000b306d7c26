#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"

#include "engine/Core/TextFormat.h"
#include "engine/Graphics/Camera.h"
#include "engine/Storage/Device.h"
#include "game/Camera/CameraUtils.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Cutscene/Contexts/CutsceneContext.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Contexts/OperationObjectivesPanelContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/BriefingPresenter.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/OperationResultPresenter.h"
#include "game/Features/RealTimeOperations/UI/UnitMenu.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Input/BlockContext.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;
using shell::LoadingEvent;
using shell::WindowManager;

FIELDS_OF(RealTimeContext, BASE(hud::HudContext), Region, ObjectiveContext, AlertingContext, RescueTeamContext, IngameRingMenuContext,
          OutsideViewHints, Cutscene, OperationTime, OperationTimeText, EventTypeSprite, ShowScreenCapture, ScreenCaptureSprite, IsDebug,
          OnReturnToBase, OnCheatAvailableUnits)

RealTimeContext::RealTimeContext() : RealTimeContext(New<HudContext>().Get()) {}

RealTimeContext::RealTimeContext(const HudContext* root) : HudContext(root), IsDebug(Device::Current().IsDevelopmentBuild) {
  AddSubContext<BriefingPresenter>(this);
  result = AddSubContext<OperationResultPresenter>(this);
  Region = AddSubContext<player::RegionStatusContext>();
  ObjectiveContext = AddSubContext<operations::OperationObjectivesPanelContext>();
  RescueTeamContext = AddSubContext<rescueteamoverview::RescueTeamOverviewContext>();  // before the panel, which copies its lists
  AlertingContext = AddSubContext<OperationAlertingContext>(this);
  IngameRingMenuContext = AddSubContext<UnitMenu>();
  OutsideViewHints = AddSubContext<hints::OutsideViewHintsContext>();
  Cutscene = AddSubContext<cutscene::CutsceneContext>();
}

RealTimeContext::~RealTimeContext() = default;

void RealTimeContext::SetEventListeners() {
  Listen(LoadingEvent::RealTimeEventLoadingFinished, &RealTimeContext::OnEnableUpdate);
  Listen(LoadingEvent::RescueBaseLoadingFinished, &RealTimeContext::OnDisableUpdate);
  Listen(RealTimeOperationEvent::OperationStarted, &RealTimeContext::OnOperationStarted);
  Listen(RealTimeOperationEvent::LoadInitPhaseOne, &RealTimeContext::OnLoadPhaseOne);
  Listen(RealTimeOperationEvent::LoadRealTimeUI, &RealTimeContext::OnLoadRealTimeUI);
  Listen(RealTimeOperationEvent::ResetOperationTime, &RealTimeContext::OnResetOperationTime);
  Listen(RealTimeOperationEvent::HideUI, &RealTimeContext::HideUI);
  Listen(RealTimeOperationEvent::ShowUI, &RealTimeContext::ShowUI);
  Listen(cutscene::CutsceneEvent::CutsceneStarted, &RealTimeContext::HideUI);
  Listen(cutscene::CutsceneEvent::CutsceneFinished, &RealTimeContext::ShowUI);
  Listen(RealTimeOperationEvent::ScreenCapture, &RealTimeContext::OnScreenCapture);
  Listen(RealTimeOperationEvent::OperationShowResult, &RealTimeContext::OnOperationShowResult);
  Listen(RealTimeOperationEvent::OperationConfirmedResult, &RealTimeContext::OnConfirmedResult);
  IngameRingMenuContext->CommandChosen.Add(GameSession::Instance().GameCommandManager.Get(), &CommandManager::OnCommandChosen);
}

void RealTimeContext::Update(float seconds) {
  GameContext::Update(seconds);
  const auto& session = GameSession::Instance();
  if (session.Operation && session.IsRealTimeOperationRunning()) SetOperationTime(session.Operation->OperationTime);
}

// --- The start

void RealTimeContext::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data) {
  start = data;
  Region->SkipCounting();  // what was earned since the last operation
  if (diagnostics::CheatCallInPresets::IsActive) EventManager->QueueEvent(units::UnitEvent::CheatAvailableUnits);
}

void RealTimeContext::OnLoadPhaseOne() {
  const auto& operation = *EntityManager->GetComponent<operations::OperationDataComponent>(start->OperationEntityId)->Data;
  EventTypeSprite = ToName(operation.EventType);
  ObjectiveContext->EventTitle = EntityManager->GetComponent<shop::ItemViewComponent>(start->OperationEntityId)->Name;
  ObjectiveContext->SetEventDifficulty(std::max(operation.Difficulty, 1));
  if (TutorialState::Allows(Gate::OperationExit)) EventManager->FireImmediately(RealTimeOperationEvent::ShowHQButton, true);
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
  EventManager->QueueEvent(RealTimeOperationEvent::UIInitialized);
}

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

void RealTimeContext::OnCheatAvailableUnits() {
  if (IsDebug) EventManager->FireImmediately(units::UnitEvent::CheatAvailableUnits);
}

// --- The end

void RealTimeContext::OnReturnToBase() {
  const auto operation = GameSession::Instance().Operation;
  if (!operation || !operation->IsOperationTimerRunning()) return;
  WindowUtils::Ask("Operation.ReturnToBase.Title", "Operation.ReturnToBase.Text", "LoadingScreen.BackToHQ",
                   NewEvent(RealTimeOperationAction::CancelRealTimeOperation));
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

void RealTimeContext::OnConfirmedResult() { ingameUIWindows.clear(); }

}  // namespace vantor::realtimeoperations
