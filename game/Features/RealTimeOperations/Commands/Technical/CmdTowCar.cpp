#include "game/Features/RealTimeOperations/Commands/Technical/CmdTowCar.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionTowCar.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static Ptr<Waypoint> FindTowStop(const SquadRetractLogic& ways, Car& wreck) {
  const WaypointList& own = wreck.GetTowCarNodes();
  return ways.FindFreePosition(own.empty() ? ways.GetPositions(WayPointCategories::TD_TT_TOW_POSITION) : own, wreck.GetPosition());
}

bool CmdTowCar::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const auto truck = As<TD_TT>(caller);
  return truck && truck->CmdCheckActive() && CheckActiveDefault(caller, VantorEnviroment::Current().TowCarList);
}

bool CmdTowCar::CheckTarget(const CommandContext& context) const {
  const auto car = As<Car>(context.target);
  return car && !IsTargetNullOrCaller(context) && car->IsTowable && car->IsAccessibleWreck() && car->GetPassengerCount() == 0 &&
         !car->IgnoredBySquad;
}

// While every stop at the wreck is taken, the truck stays where it is.
bool CmdTowCar::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionTowCar>(context)) return false;
  const auto& truck = context.caller;
  const auto ways = truck->Get<SquadRetractLogic>();
  const auto stop = FindTowStop(*ways, *As<Car>(context.target));
  if (!stop) return false;

  truck->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(stop, Siren::Off);
  truck->Queue<ActionTowCar>()->Init(context.target);
  truck->Queue<ActionDriveTo>()->Init(ways->GetNearestExitPoint(stop), Siren::On);
  truck->Queue<ActionArrivedAtBase>();
  truck->Queue<ActionDriveTo>()->Init(ways->GetEntryPath(), Siren::On);
  Report(OperationHook::OnCmdTowCar, context);
  return true;
}

}  // namespace vantor::realtimeoperations
