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

// The nearest free stop in range. Other vehicles' parking places stay free for them.
Ptr<Waypoint> CannonCommand::FindExtinguishPosition(const Car& vehicle, const VantorGameObject& target) {
  const auto ways = vehicle.Get<SquadRetractLogic>();
  if (!ways->CurrentPos) return nullptr;
  const auto distanceTo = [&](const Ptr<Waypoint>& stop) { return glm::distance(stop->position, ways->CurrentPos->position); };
  Ptr<Waypoint> best;
  for (const auto& stop : ways->GetFree(ways->GetPositions(WayPointCategories::EXTINGUISH))) {
    const bool isTaken = stop->Is(WayPointCategories::HOME_POSITION) && stop != ways->CurrentPos;
    if (!isTaken && IsInRange(vehicle, target, stop->position) && (!best || distanceTo(stop) < distanceTo(best))) best = stop;
  }
  return best;
}

bool CannonCommand::CanReach(const CommandContext& context) {
  const auto vehicle = As<Car>(context.caller);
  return vehicle && vehicle->Get<SquadRetractLogic>() &&
         (IsInRange(*vehicle, *context.target, vehicle->GetPosition()) || FindExtinguishPosition(*vehicle, *context.target));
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
  const auto stop = FindExtinguishPosition(*vehicle, target);
  if (!stop) {
    Logger<Command>().LogError("Error in DriveToAndExtinguishTarget, no extinguish position is found for caller '{0}' to target '{1}'",
                               vehicle->Name, target.Name);
    return false;
  }
  vehicle->Queue<ActionDriveTo>()->Init(stop, Siren::On);
  return true;
}

}  // namespace vantor::realtimeoperations
