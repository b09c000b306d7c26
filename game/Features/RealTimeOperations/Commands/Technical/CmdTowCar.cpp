#include "game/Features/RealTimeOperations/Commands/Technical/CmdTowCar.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionTowCar.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Commands/Technical/NearestFreeStop.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

Ptr<Waypoint> FindTowStop(const VantorMobileObject& truck, Car& wreck) {
  const WaypointList& own = wreck.GetTowCarNodes();
  const WaypointList& stops = own.empty() ? truck.Get<SquadRetractLogic>()->GetPositions(WayPointCategories::TD_TT_TOW_POSITION) : own;
  return FindNearestFreeStop(stops, wreck.GetPosition(), truck.GetObject());
}

}  // namespace

bool CmdTowCar::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return caller->GetSquadType() == SquadType::SQUAD_TOWCAR; }

bool CmdTowCar::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const auto truck = As<TD_TT>(caller);
  return truck && truck->CmdCheckActive() && CheckActiveDefault(caller, VantorEnviroment::Current().TowCarList);
}

bool CmdTowCar::CheckTarget(const CommandContext& context) const {
  const auto car = As<Car>(context.target);
  return car && !IsTargetNullOrCaller(context) && car->IsTowable && car->CarFunction == VantorCarFunction::ECF_WRECK && !car->IsBurning() &&
         !car->IsSunken && car->GetPassengerCount() == 0 && !car->IsBlockedByGaper() && !car->IgnoredBySquad;
}

// While every stop at the wreck is taken, the truck stays where it is.
bool CmdTowCar::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionTowCar>(context)) return false;
  const auto& truck = context.caller;
  const auto stop = FindTowStop(*truck, *As<Car>(context.target));
  if (!stop) return false;

  const auto ways = truck->Get<SquadRetractLogic>();
  truck->ClearActions();
  if (stop != ways->CurrentPos) truck->Queue<ActionDriveTo>()->Init(ways->GetPath(ways->CurrentPos, stop), false, true);
  truck->Queue<ActionTowCar>()->Init(context.target);
  truck->Queue<ActionDriveTo>()->Init(ways->GetPath(stop, ways->GetNearestExitPoint(stop)), true, true);
  truck->Queue<ActionArrivedAtBase>();
  truck->Queue<ActionDriveTo>()->Init(ways->GetEntryPath(), true, true);
  Report(OperationHook::OnCmdTowCar, context);
  return true;
}

}  // namespace vantor::realtimeoperations
