#include "game/Features/Tutorial/Steps/TutorialStep.h"

#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Core/EntityManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Steps/TutorialHintController.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::tutorial {

using supervisors::SupervisorsEvent;

static constexpr float menuClosingSeconds = .2f;

TutorialStep::TutorialStep() = default;
TutorialStep::~TutorialStep() = default;

void TutorialStep::Init(int id, Ptr<core::EventManager> events, Ptr<core::EntityManager> entities) {
  stepId = id;
  EventManager = std::move(events);
  EntityManager = std::move(entities);
  CreateSubSteps();
}

void TutorialStep::AddSubStep(TutorialStepEvent id, EnumValue endEvent, std::function<void()> onStart) {
  tutorialSubSteps.push_back({id, endEvent, std::move(onStart)});
}

void TutorialStep::Start(int index) {
  isRunning = true;
  const auto& stored = tutorialSubSteps[index >= 0 && index < std::ssize(tutorialSubSteps) ? index : 0];
  const int start = GetProgressById(GetResumePoint(stored.StartEvent));
  Logger(this).LogInfo("<color=blue> TUTORIAL: Start Tutorial in sub step {0} EndEvent: {1}</color>", start,
                       tutorialSubSteps[start].EndEvent);
  StartSubStep(start);
  if (!isRunning) return;
  SetEventListeners();
  hintController = CreateHintController();
  if (hintController) hintController->Init(EventManager, this);
}

Ptr<TutorialHintController> TutorialStep::CreateHintController() { return nullptr; }

void TutorialStep::Update() {
  // If something else has replaced the hint whose click is awaited, the player could never go on.
  const bool awaitsClick = bigHint && tutorialSubSteps[progress].EndEvent == EnumValue(TutorialEvent::EndSupervisorHint);
  if (awaitsClick && !isBigHintShown) ShowHint(*bigHint);
  if (hintController) hintController->Update();
}

void TutorialStep::Abort() { UnregisterListeners(); }

void TutorialStep::Finished() {
  if (!isRunning) return;
  Queue(TutorialSystemEvent::TutorialStepFinished, stepId);
  UnregisterListeners();
}

void TutorialStep::UnregisterListeners() {
  if (!std::exchange(isRunning, false)) return;
  EventManager->RemoveListeners(this);
  if (hintController) hintController->RemoveListeners();
  OnEnded();
}

// --- The script

int TutorialStep::GetProgressById(TutorialStepEvent id) const {
  const auto found = std::ranges::find(tutorialSubSteps, id, &TutorialSubStep::StartEvent);
  return found == tutorialSubSteps.end() ? -1 : static_cast<int>(found - tutorialSubSteps.begin());
}

bool TutorialStep::IsInStep(TutorialStepEvent id) const { return isRunning && tutorialSubSteps[progress].StartEvent == id; }

bool TutorialStep::IsInStep(std::initializer_list<TutorialStepEvent> ids) const {
  return std::ranges::any_of(ids, [this](TutorialStepEvent id) { return IsInStep(id); });
}

void TutorialStep::StartSubStep(int index) {
  progress = index;
  bigHint.reset();
  if (const auto& onStart = tutorialSubSteps[index].OnStartStep) onStart();
  if (!isRunning) return;
  const auto& running = tutorialSubSteps[progress];  // the callback may have jumped
  Queue(running.StartEvent);
  FinishCurrentSubStep();
  Listen(running.EndEvent, &TutorialStep::OnFinishedSubStep);
}

void TutorialStep::FinishCurrentSubStep() {
  EventManager->RemoveListener({tutorialSubSteps[progress].EndEvent, this, &TutorialStep::OnFinishedSubStep});
}

void TutorialStep::OnFinishedSubStep() {
  if (!isRunning) return;
  FinishCurrentSubStep();
  Logger(this).LogInfo("<color=blue> TUTORIAL: Finish Tutorial sub step {0} EndEvent: {1}</color>", progress,
                       tutorialSubSteps[progress].EndEvent);
  const int next = progress + 1;
  if (next == std::ssize(tutorialSubSteps)) return Finished();
  Logger(this).LogInfo(
      "<color=blue>  TUTORIAL: Start next Tutorial sub step. Old sub step: {0} New sub step: {1} New sub step EndEvent: {2}</color>",
      progress, next, tutorialSubSteps[next].EndEvent);
  StartSubStep(next);
}

void TutorialStep::GoToStep(TutorialStepEvent id) {
  const int index = GetProgressById(id);
  if (index < 0) return Logger(this).LogError("The tutorial step has no sub step {0}", Value(id));
  if (!isRunning || index == progress) return;
  FinishCurrentSubStep();
  StartSubStep(index);
}

void TutorialStep::SaveProgress() { Queue(TutorialSystemEvent::SaveProgress); }
void TutorialStep::SaveSpecialUnitsReceived() { Queue(TutorialSystemEvent::SaveSpecialUnitsReceived); }

// --- Hints and the camera

void TutorialStep::ShowHint(HintId id) {
  TutorialListener::ShowHint(id);
  if (!GetHint(id).BigSupervisor) return;
  bigHint = id;
  isBigHintShown = true;
  if (AllowAutoSkip) EventManager->FireDelayed(ShowHintTime, TutorialEvent::SupervisorTextWasShownXSeconds, progress);
}

void TutorialStep::HideHint() { Queue(SupervisorsEvent::DismissHint); }

void TutorialStep::MoveCameraToPosition(glm::vec3 position, float delay) {
  const auto movement = camera::EasedMovementBehaviour::FindMain();
  if (!movement) return;
  if (delay > 0 && movement->IsActive())
    movement->EaseToPositionWithDelay(position, delay);
  else
    movement->EaseToPosition(position);
}

void TutorialStep::ShowPlace(glm::vec3 place, glm::vec3 cameraPosition) {
  constexpr float surroundings = 60;  // for the arrow that points there
  const auto area = ui::ScreenPlan::Locate(place);
  if (!area || !ui::ScreenPlan::Get().IsFree(area->Grown(surroundings))) MoveCameraToPosition(cameraPosition);
}

// --- What every step listens to

void TutorialStep::SetEventListeners() {
  Listen(SupervisorsEvent::SupervisorBigClicked, &TutorialStep::OnSupervisorEndHint);
  Listen(TutorialEvent::SupervisorTextWasShownXSeconds, &TutorialStep::OnHintTimedOut);
  Listen(SupervisorsEvent::HideUIOnSupervisorBig, &TutorialStep::OnBigHintChanged);
  Listen(selection::SelectionAction::DismissSelection, &TutorialStep::OnCloseRingMenu);
  Listen(TutorialEvent::CmdOpenInfoScreen, &TutorialStep::OnCloseRingMenu);
  Listen(building::BuildingContextMenuEvent::FinishBuildWindowClosed, &TutorialStep::OnFinishBuildWindowClose);
  shell::WindowManager::Instance->WindowOpened.Add(this, &TutorialStep::OnWindowOpened);
}

void TutorialStep::OnWindowOpened(const Ptr<shell::Window>& window) {
  Logger(this).LogInfo("<color=orange><b>[TutorialStep.OnWindowOpened] {0}</b></color>", window->WindowId);
}

void TutorialStep::OnSupervisorEndHint() {
  Queue(TutorialEvent::EndSupervisorHint);
  HideHint();
}

void TutorialStep::OnHintTimedOut(int subStep) {
  if (subStep == progress) OnSupervisorEndHint();
}

void TutorialStep::OnCloseRingMenu() {
  Fire(TutorialEvent::CloseRingMenu);
  EventManager->FireDelayed(menuClosingSeconds, TutorialEvent::CloseRingMenuDelayed);
}

void TutorialStep::OnFinishBuildWindowClose() {
  EventManager->FireDelayed(menuClosingSeconds, TutorialEvent::FinishBuildWindowClosedDelayed);
}

}  // namespace vantor::tutorial
