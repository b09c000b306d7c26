#include "game/Features/RealTimeOperations/Commands/Technical/CmdTowCar.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionTowCar.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static WaypointList GetTowStops(const SquadRetractLogic& ways, const Car& wreck) {
  const WaypointList own = wreck.GetTowCarNodes();
  return own.empty() ? ways.GetPositions(WayPointCategories::TD_TT_TOW_POSITION) : own;
}

Obstacle CmdTowCar::FindObstacle(const CommandContext& context) const {
  const auto truck = As<TD_TT>(context.caller);
  const auto wreck = As<Car>(context.target);
  if (IsTargetNullOrCaller(context) || !wreck || !wreck->IsTowable || wreck->CarFunction != VantorCarFunction::ECF_WRECK)
    return Obstacle::Unsuitable;
  if (wreck->IsSunken) return Obstacle::Sunken;
  if (wreck->IsBurning()) return Obstacle::Fire;
  if (wreck->GetPassengerCount() > 0) return Obstacle::Occupied;
  if (wreck->IsBlockedByGaper()) return Obstacle::Onlookers;
  if (wreck->IgnoredBySquad) return Obstacle::Taken;
  if (truck && truck->IsLoaded()) return Obstacle::HandsFull;
  const auto ways = truck ? truck->Get<SquadRetractLogic>() : nullptr;
  return ways ? ways->FindObstacleAt(GetTowStops(*ways, *wreck)) : Obstacle::None;
}

void CmdTowCar::PushActions(const CommandContext& context) const {
  const auto& truck = context.caller;
  const auto ways = truck->Get<SquadRetractLogic>();
  const auto stop = ways->FindFreePosition(GetTowStops(*ways, *As<Car>(context.target)), context.target->GetPosition());
  truck->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(stop, Siren::Off);
  truck->Queue<ActionTowCar>()->Init(context.target);
  truck->Queue<ActionDriveTo>()->Init(ways->GetNearestExitPoint(stop), Siren::On);
  truck->Queue<ActionArrivedAtBase>();
  truck->Queue<ActionDriveTo>()->Init(ways->GetEntryPath(), Siren::On);
  Report(OperationHook::OnCmdTowCar, context);
}

}  // namespace vantor::realtimeoperations
