#pragma once
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"

namespace vantor::realtimeoperations {

// The stop nearest to a place that no other vehicle has reserved, or null. Of two that are equally near the first wins.
Ptr<Waypoint> FindNearestFreeStop(const WaypointList& stops, glm::vec3 place, const SceneObject& vehicle);

}  // namespace vantor::realtimeoperations
