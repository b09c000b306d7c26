#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

std::optional<float> TimedWork::GetProgress() const {
  if (IsFirstUpdate()) return std::nullopt;
  return IsWorkDone() ? 1 : timeActive / duration;
}

// A strength of 0 from the server would block the unit for good.
void TimedWork::SetWork(float work, float strength, float difficulty) { duration = work * difficulty / (strength > 0 ? strength : 1); }

void TimedWork::SetWork(float work, float strength) { SetWork(work, strength, ScalingFactorDatas::GetMain()); }

void TimedWork::ReserveTarget(const Ptr<VantorGameObject>& target) {
  Target = target;
  target->IgnoredBySquad = holdsTarget = true;
}

void TimedWork::ReleaseTarget() {
  if (std::exchange(holdsTarget, false) && Target) Target->IgnoredBySquad = false;
}

bool TimedWork::ConfirmTarget(CommandType command) {
  ReleaseTarget();  // its own reservation would fail the check
  ReturnDONE = !Target || IsTargetInvalid(command);
  if (!ReturnDONE) ReserveTarget(Target);
  return !ReturnDONE;
}

}  // namespace vantor::realtimeoperations
