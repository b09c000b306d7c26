#include "game/Features/RealTimeOperations/Commands/Technical/NearestFreeStop.h"

namespace vantor::realtimeoperations {

Ptr<Waypoint> FindNearestFreeStop(const WaypointList& stops, glm::vec3 place, const SceneObject& vehicle) {
  Ptr<Waypoint> nearest;
  for (const auto& stop : stops) {
    if (stop->isBlockedSpot() && stop->blockedBy != &vehicle) continue;
    if (!nearest || glm::distance(stop->position, place) < glm::distance(nearest->position, place)) nearest = stop;
  }
  return nearest;
}

}  // namespace vantor::realtimeoperations
