#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

#include "engine/Physics/Collider.h"
#include "game/Core/Logging/LogFactory.h"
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
  const auto box = target.Get<BoxCollider>();
  const glm::vec3 nearest = box ? box->GetBounds().ClosestPoint(from) : target.GetPosition();
  return glm::distance(nearest, from) <= (prototype ? prototype->ExtinguishRange : DefaultCannonRange);
}

// The free stops in range. Other vehicles' parking places stay free for them.
WaypointList CannonCommand::FindExtinguishPositions(const Car& vehicle, const VantorGameObject& target) {
  const auto ways = vehicle.Get<SquadRetractLogic>();
  if (!ways->CurrentPos) return {};
  auto stops = ways->GetFree(ways->GetPositions(WayPointCategories::EXTINGUISH));
  std::erase_if(stops, [&](const Ptr<Waypoint>& stop) {
    return (stop->IsHomePosition() && stop != ways->CurrentPos) || !IsInRange(vehicle, target, stop->position);
  });
  return stops;
}

bool CannonCommand::CanReach(const CommandContext& context) {
  const auto vehicle = As<Car>(context.caller);
  return vehicle && vehicle->Get<SquadRetractLogic>() &&
         (IsInRange(*vehicle, *context.target, vehicle->GetPosition()) || !FindExtinguishPositions(*vehicle, *context.target).empty());
}

bool CannonCommand::QueueSpraying(const CommandContext& context, bool cooling) {
  const auto vehicle = As<Car>(context.caller);
  if (!vehicle || !vehicle->Get<SquadRetractLogic>() || IsAlreadyExecutingActionOnTarget<ActionExtinguishWithCannon>(context)) return false;
  vehicle->ClearActions();
  const bool mustDrive = !IsInRange(*vehicle, *context.target, vehicle->GetPosition());
  if (!mustDrive || QueueDrive(vehicle, *context.target)) vehicle->Queue<ActionExtinguishWithCannon>()->Init(context.target, cooling);
  if (mustDrive && !cooling) Report(OperationHook::OnCmdExtinguishObj, context);
  return true;
}

bool CannonCommand::QueueDrive(const Ptr<Car>& vehicle, const VantorGameObject& target) {
  const auto stops = FindExtinguishPositions(*vehicle, target);
  if (stops.empty()) {
    Logger<Command>().LogError("Error in DriveToAndExtinguishTarget, no extinguish position is found for caller '{0}' to target '{1}'",
                               vehicle->Name, target.Name);
    return false;
  }
  // The nearest one, unless something stands in the way.
  constexpr float detourForContact = 10;
  const auto ways = vehicle->Get<SquadRetractLogic>();
  const auto effort = [&](const Ptr<Waypoint>& stop) {
    return glm::distance(stop->position, ways->CurrentPos->position) + detourForContact * ways->GetContactOnWayTo(stop);
  };
  vehicle->Queue<ActionDriveTo>()->Init(std::ranges::min(stops, {}, effort), Siren::On);
  return true;
}

}  // namespace vantor::realtimeoperations
