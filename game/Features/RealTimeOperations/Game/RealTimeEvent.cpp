#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Features/Operations/Util/OperationUtils.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"

namespace vantor::realtimeoperations {

void RealTimeEvent::SetOperationResult(OperationResult result) {
  pOperationResult = result;
  ShowOperationResultUI();
}

void RealTimeEvent::ShowOperationResultUI() {
  using operations::MissionOutcome;
  using operations::OperationUtils;
  std::set<std::string> achieved, failed;
  std::map<player::Counter, int> counters;
  for (const auto& objective : GetObjectives()) {
    (objective->ObjectiveIsAchieved ? achieved : failed).merge(OperationUtils::GetObjectiveNames(*objective));
    OperationUtils::AddCounters(counters, *objective);
  }
  const auto outcome = pOperationResult == OperationResult::MR_SUCCESS ? MissionOutcome::Victory : MissionOutcome::Defeat;
  report = GetRealTime()->SendOperationFinished(OperationTime, outcome, {achieved.begin(), achieved.end()}, {failed.begin(), failed.end()},
                                                counters, ExpBonus);
  StopOperationTimer();
}

// The work that wins the operation earns its bonus just after the decision, before the report is sent.
void RealTimeEvent::AddExpBonus(const Ptr<VantorGameObject>& owner, int factor) {
  if (!GetRealTime()->Running) return;
  OperationBase::AddExpBonus(owner, factor);
  if (report) report->ExpBonus = ExpBonus;
}

}  // namespace vantor::realtimeoperations
