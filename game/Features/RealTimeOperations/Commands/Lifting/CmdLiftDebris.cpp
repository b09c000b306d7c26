#include "game/Features/RealTimeOperations/Commands/Lifting/CmdLiftDebris.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionLiftDebris.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// The nearest stop, even if another one is free: the crane must reach its load.
static Ptr<Waypoint> FindCraneStop(const SquadRetractLogic& ways, const VantorGameObject& load) {
  return Spline::GetNearestWaypoint(ways.GetPositions(WayPointCategories::CRANE), load.GetPosition());
}

Obstacle CmdLiftDebris::FindObstacle(const CommandContext& context) const {
  if (IsTargetNullOrCaller(context) || !context.target->IsLiftable || !context.target->IsSwitchedOn()) return Obstacle::Unsuitable;
  const auto& load = *context.target;
  if (load.IsBurning()) return Obstacle::Fire;
  if (load.IsBlockedByGaper()) return Obstacle::Onlookers;
  if (load.IgnoredBySquad) return Obstacle::Taken;
  if (!context.caller) return Obstacle::None;
  const auto ways = context.caller->Get<SquadRetractLogic>();
  const auto stop = FindCraneStop(*ways, load);
  return stop ? ways->FindObstacleAt({stop}) : Obstacle::NoStop;
}

void CmdLiftDebris::PushActions(const CommandContext& context) const {
  const auto& crane = context.caller;
  crane->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(FindCraneStop(*crane->Get<SquadRetractLogic>(), *context.target), Siren::On);
  crane->Queue<ActionLiftDebris>()->Init(context.target);
}

}  // namespace vantor::realtimeoperations
