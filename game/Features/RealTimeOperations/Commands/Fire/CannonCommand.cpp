#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithCannon.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float DefaultCannonRange = 10;
}

bool CannonCommand::IsInRange(const Car& vehicle, const VantorGameObject& target, glm::vec3 from) {
  const auto prototype = vehicle.GetPrototype<ExtinguishSquadCarType>();
  return target.GetDistanceFrom(from) <= (prototype ? prototype->ExtinguishRange : DefaultCannonRange);
}

// The stops in range, taken or not. Other vehicles' parking places stay free for them.
WaypointList CannonCommand::FindExtinguishPositions(const Car& vehicle, const VantorGameObject& target) {
  const auto ways = vehicle.Get<SquadRetractLogic>();
  if (!ways->CurrentPos) return {};
  auto stops = ways->GetPositions(WayPointCategories::EXTINGUISH);
  std::erase_if(stops, [&](const Ptr<Waypoint>& stop) {
    return (stop->IsHomePosition() && stop != ways->CurrentPos) || !IsInRange(vehicle, target, stop->position);
  });
  return stops;
}

Obstacle CannonCommand::FindObstacleToRange(const CommandContext& context) {
  const auto vehicle = As<Car>(context.caller);
  const auto ways = vehicle ? vehicle->Get<SquadRetractLogic>() : nullptr;
  if (!ways) return Obstacle::Unsuitable;
  if (IsAlreadyExecutingActionOnTarget<ActionExtinguishWithCannon>(context)) return Obstacle::Taken;
  if (IsInRange(*vehicle, *context.target, vehicle->GetPosition())) return Obstacle::None;
  const auto stops = FindExtinguishPositions(*vehicle, *context.target);
  return stops.empty() ? Obstacle::Unsuitable : ways->FindObstacleAt(stops);
}

void CannonCommand::QueueSpraying(const CommandContext& context, bool cooling) {
  const auto vehicle = As<Car>(context.caller);
  vehicle->ClearActions();
  const bool mustDrive = !IsInRange(*vehicle, *context.target, vehicle->GetPosition());
  if (mustDrive) vehicle->Queue<ActionDriveTo>()->Init(ChooseStop(*vehicle, *context.target), Siren::On);
  vehicle->Queue<ActionExtinguishWithCannon>()->Init(context.target, cooling);
  if (mustDrive && !cooling) Report(OperationHook::OnCmdExtinguishObj, context);
}

// The nearest one, unless something stands in the way of the vehicle or its water, or it is where a tow truck would have to stop.
Ptr<Waypoint> CannonCommand::ChooseStop(const Car& vehicle, const VantorGameObject& target) {
  constexpr float detourForContact = 10, detourForFreeLine = 30, detourForTowing = 1000;
  const auto ways = vehicle.Get<SquadRetractLogic>();
  const auto effort = [&](const Ptr<Waypoint>& stop) {
    return glm::distance(stop->position, ways->CurrentPos->position) + detourForContact * ways->GetContactOnWayTo(stop) +
           (target.IsInSightFrom(stop->position) ? 0 : detourForFreeLine) +
           (stop->Is(WayPointCategories::TD_TT_TOW_POSITION) ? detourForTowing : 0);
  };
  return std::ranges::min(ways->GetUsable(FindExtinguishPositions(vehicle, target)), {}, effort);
}

}  // namespace vantor::realtimeoperations
