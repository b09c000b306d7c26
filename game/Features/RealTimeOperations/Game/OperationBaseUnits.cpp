#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/UnitTemplates.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

namespace {

// Waits until the new unit's behaviours have started.
Routine InitSquadRetractLogicNextFrame(Ref<VantorMobileObject> instance, Ptr<Waypoint> start, Ptr<Waypoint> home, Ptr<Waypoint> exit) {
  co_await NextFrame();
  co_await NextFrame();
  if (const auto logic = instance ? instance->Get<SquadRetractLogic>() : nullptr) logic->Init(home, start, exit);
}

}  // namespace

Ptr<VantorMobileObject> OperationBase::SpawnUnit(const std::string& unitType) {
  using enum WayPointCategories;
  return SpawnUnit(unitType, false, MAP_ENTRY, HOME_POSITION, MAP_EXIT);
}

Ptr<VantorMobileObject> OperationBase::SpawnUnit(const std::string& unitType, bool useSpecifiedCategories, WayPointCategories spawnPoint,
                                                 WayPointCategories parkingPoint, WayPointCategories exitPoint) {
  const auto object = InstantiateUnit(unitType);
  const auto instance = object ? object->Get<VantorMobileObject>() : nullptr;
  if (!instance) return nullptr;

  const glm::vec3 origin{0};
  const auto nearest = [&](WayPointCategories category, glm::vec3 to) { return GetNearestWaypoint(instance, category, to, 0, false); };
  const auto home = useSpecifiedCategories ? nearest(parkingPoint, origin) : nullptr;
  const auto exit = useSpecifiedCategories ? nearest(exitPoint, origin) : nullptr;
  const auto start = useSpecifiedCategories
                         ? nearest(spawnPoint, origin)
                         : nearest(WayPointCategories::MAP_ENTRY, GetNearestPosition(instance, WayPointCategories::HOME_POSITION, origin));

  object->SetPosition(start ? start->position : origin);
  if (start && !start->handles.empty()) object->LookAt(start->handles.front());
  SetupInstantiatedUnit(instance);
  instance->StartRoutine(InitSquadRetractLogicNextFrame(instance, start, home, exit));
  if (const auto car = As<Car>(instance)) car->ActivateBlueLight();
  ++CalledUnits[unitType];
  return instance;
}

void OperationBase::SetupInstantiatedUnit(const Ptr<VantorMobileObject>& instance) {
  if (UnitsContainer) instance->GetObject().SetParent(UnitsContainer);
}

WaypointList OperationBase::GetFilteredWaypointList(const std::string& splineTag, WayPointCategories category, bool notBlocked) const {
  WaypointList found;
  const auto spline = splines.find(splineTag);
  if (spline == splines.end()) return found;
  for (const auto& waypoint : *spline->second)
    if (!notBlocked || !waypoint->isBlockedSpot()) found.insert(found.end(), std::ranges::count(waypoint->categories, category), waypoint);
  return found;
}

Ptr<Waypoint> OperationBase::GetNearestWaypoint(const WaypointList& filteredList, glm::vec3 target, float actionRadius) {
  Ptr<Waypoint> nearest;
  float limit = actionRadius > 0 ? actionRadius : std::numeric_limits<float>::infinity();
  for (const auto& waypoint : filteredList) {
    const float distance = glm::distance(waypoint->position, target);
    if (distance >= limit) continue;
    nearest = waypoint;
    limit = distance;
  }
  return nearest;
}

Ptr<Waypoint> OperationBase::GetNearestWaypoint(const Ptr<VantorMobileObject>& forMovingObject, WayPointCategories category,
                                                glm::vec3 target, float actionRadius, bool notBlocked) const {
  const auto car = As<Car>(forMovingObject);
  const auto tag = car ? car->SplineTag : std::string(VehiclePathTag);
  return GetNearestWaypoint(GetFilteredWaypointList(tag, category, notBlocked), target, actionRadius);
}

glm::vec3 OperationBase::GetNearestPosition(const Ptr<VantorMobileObject>& forMovingObject, WayPointCategories category,
                                            glm::vec3 target) const {
  const auto nearest = GetNearestWaypoint(forMovingObject, category, target, 0, false);
  return nearest ? nearest->position : glm::vec3(0);
}

}  // namespace vantor::realtimeoperations
