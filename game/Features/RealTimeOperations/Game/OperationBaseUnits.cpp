/*
 * Brings units into a running operation. SpawnUnit creates the unit, picks waypoints from the path
 * network that GetNetwork finds for it, places it and passes it to SetupInstantiatedUnit. A
 * routine on the unit hands the same waypoints to its SquadRetractLogic two frames later. A unit
 * spawned without given places is also counted in CalledUnits.
 */
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/UnitTemplates.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

namespace {

// Waits until the new unit's behaviours have started.
Routine InitSquadRetractLogicNextFrame(Ref<VantorMobileObject> instance, Ptr<Waypoint> start, Ptr<Waypoint> home, Ptr<Waypoint> exit) {
  co_await NextFrame();
  co_await NextFrame();
  // The unit may be gone after two frames, hence the test. Init takes home before start, the
  // reverse of this routine's parameters.
  if (const auto logic = instance ? instance->Get<SquadRetractLogic>() : nullptr) logic->Init(home, start, exit);
}

}  // namespace

Ptr<VantorMobileObject> OperationBase::SpawnUnit(const std::string& unitType, const std::optional<Places>& places) {
  using enum WayPointCategories;
  const auto object = InstantiateUnit(unitType);
  const auto instance = object ? object->Get<VantorMobileObject>() : nullptr;
  if (!instance) return nullptr;

  const auto& network = GetNetwork(*instance);
  const glm::vec3 origin{0};
  Ptr<Waypoint> start, home, exit;  // a unit without a given home chooses one when it starts
  if (places) {
    start = network.GetNearestWaypoint(places->Entry, origin);
    home = network.GetNearestWaypoint(places->Parking, origin);
    exit = network.GetNearestWaypoint(places->Exit, origin);
  } else {
    const auto firstHome = network.GetNearestWaypoint(HOME_POSITION, origin);
    // Chooses the entry closest to the first home position, not to the origin, while home and exit
    // stay null. Without a home position the origin serves instead.
    start = network.GetNearestWaypoint(MAP_ENTRY, firstHome ? firstHome->position : origin);
  }

  // On a map without a matching waypoint the unit still appears, at the origin and without being
  // turned.
  object->SetPosition(start ? start->position : origin);
  if (start && !start->handles.empty()) object->LookAt(start->handles.front());
  SetupInstantiatedUnit(instance);
  instance->StartRoutine(InitSquadRetractLogicNextFrame(instance, start, home, exit));
  if (const auto car = As<Car>(instance)) car->ActivateBlueLight();
  if (!places) ++CalledUnits[unitType];
  return instance;
}

void OperationBase::SetupInstantiatedUnit(const Ptr<VantorMobileObject>& instance) {
  if (unitsContainer) instance->GetObject().SetParent(unitsContainer);
}

const Spline& OperationBase::GetNetwork(const VantorMobileObject& unit) const {
  // Lets callers search for waypoints without a null test. It is static because a reference to it
  // is returned.
  static const auto none = New<Spline>();
  const auto* car = dynamic_cast<const Car*>(&unit);
  // A car brings its own path tag; any other unit uses the common vehicle network.
  const auto found = splines.find(car ? car->SplineTag : std::string(VehiclePathTag));
  return found == splines.end() ? *none : *found->second;
}

}  // namespace vantor::realtimeoperations
