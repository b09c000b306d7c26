#include "game/Features/RealTimeOperations/Actions/Technical/TimedWork.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

// A strength of 0 from the server would block the unit for good.
void TimedWork::SetWork(float work, float strength) { duration = work * ScalingFactorDatas::GetMain() / (strength > 0 ? strength : 1); }

void TimedWork::ReserveTarget(bool reserved) const {
  if (Target) Target->IgnoredBySquad = reserved;
}

bool TimedWork::ConfirmTarget(CommandType command) {
  ReserveTarget(false);
  ReturnDONE = !Target || IsTargetInvalid(command);
  if (!ReturnDONE) ReserveTarget(true);
  return !ReturnDONE;
}

}  // namespace vantor::realtimeoperations
