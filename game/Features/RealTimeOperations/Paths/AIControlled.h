#pragma once
#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Paths/PathDriver.h"

namespace vantor::realtimeoperations {

class RoadSense;

// Drives a unit vehicle or a walking civilian along a searched path, with a soft start and stop.
class AIControlled : public PathDriver {
 public:
  float speed = 0;  // metres per second; taken from the prototype on start

  void SetPath(WaypointList value);

  void OnStart() override;
  float Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) override;
  void ChooseSubway(int& subway, int currentPoint) override;
  FIELDS(AIControlled, BASE(PathDriver))

 private:
  float GetRamp(const Waypoint& end) const;

  Ref<RoadSense> roadSense;  // null for walkers
  WaypointList path;
  size_t lastWaypoint = 0;  // where the search for the next fork begins
};

}  // namespace vantor::realtimeoperations
