#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"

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
  std::vector<std::string> achieved, failed;
  std::map<player::Counter, int> counters;
  for (const auto& objective : GetObjectives()) {
    auto& names = objective->ObjectiveIsAchieved ? achieved : failed;
    for (const auto& name : OperationUtils::GetObjectiveNames(objective->GetTargets()))
      if (std::ranges::count(names, name) == 0) names.push_back(name);
    OperationUtils::AddCounters(counters, *objective);
  }
  const auto outcome = pOperationResult == OperationResult::MR_SUCCESS ? MissionOutcome::Victory : MissionOutcome::Defeat;
  GetRealTime()->SendOperationFinished(OperationTime, outcome, achieved, failed, counters, ExpBonus);
  StopOperationTimer();
}

}  // namespace vantor::realtimeoperations
