#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Core/EventManager.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

void RealTimeEvent::SetOperationResult(OperationResult result) {
  pOperationResult = result;
  ShowOperationResultUI();
}

void RealTimeEvent::ShowOperationResultUI() {
  constexpr float delay = 0.5f;
  using operations::MissionOutcome;
  using operations::OperationUtils;
  std::set<std::string> achieved, failed;
  const auto result = New<backend::realtimeoperations::ServerOperationResult>();
  for (const auto& objective : GetObjectives()) {
    (objective->ObjectiveIsAchieved ? achieved : failed).merge(OperationUtils::GetObjectiveNames(*objective));
    OperationUtils::AddCounters(result->Counters, *objective);
  }
  result->UsedTime = OperationTime;
  result->Outcome = pOperationResult == OperationResult::MR_SUCCESS ? MissionOutcome::Victory : MissionOutcome::Defeat;
  result->FinishedEventType = OperationData->EventType;
  result->ExpBonus = Bonus.ExpBonus;

  auto finish = New<operations::FinishRealTimeOperationData>();
  finish->SuccessfulTargetStates.assign(achieved.begin(), achieved.end());
  finish->FailedTargetStates.assign(failed.begin(), failed.end());
  finish->Result = result;
  report = result;
  // A ring menu that opened in this very frame would pause play, and the delay with it.
  GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::CloseRingMenu);
  GetEventManager()->FireDelayed(delay, operations::RealTimeOperationAction::FinishRealTimeOperation, finish);
  StopOperationTimer();
}

void RealTimeEvent::OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) {
  OperationBase::OnReport(hook, unit, target);
  if (hook == OperationHook::OnUnitReachedHomePosition && !std::exchange(hasUnits, true)) OperationCamera::LeadTowards(*unit);
  // The work that wins the operation earns its bonus just after the decision, before the report is sent.
  if (report) report->ExpBonus = Bonus.ExpBonus;
}

}  // namespace vantor::realtimeoperations
