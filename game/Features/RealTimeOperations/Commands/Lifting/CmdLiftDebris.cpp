#include "game/Features/RealTimeOperations/Commands/Lifting/CmdLiftDebris.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionLiftDebris.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdLiftDebris::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().LiftableObjects);
}

bool CmdLiftDebris::CheckTarget(const CommandContext& context) const {
  if (IsTargetNullOrCaller(context)) return false;
  const auto& load = *context.target;
  return load.IsLiftable && load.IsAccessible() && !load.IgnoredBySquad && load.IsSwitchedOn();
}

bool CmdLiftDebris::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionLiftDebris>(context)) return false;
  const auto& crane = context.caller;
  const auto& stops = crane->Get<SquadRetractLogic>()->GetPositions(WayPointCategories::CRANE);
  const auto stop = Spline::GetNearestWaypoint(stops, context.target->GetPosition());
  if (!stop) return false;
  crane->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(stop, Siren::On);
  crane->Queue<ActionLiftDebris>()->Init(context.target);
  return true;
}

}  // namespace vantor::realtimeoperations
