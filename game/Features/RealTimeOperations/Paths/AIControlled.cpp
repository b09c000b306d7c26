/*
 * Moves an object along at a speed that depends on its driver, the road sense and the distance to
 * the path's ends, and picks the branch to take at a waypoint. SetPath must come before
 * ChooseSubway, which searches the stored path.
 */
#include "game/Features/RealTimeOperations/Paths/AIControlled.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/RoadSense.h"

namespace vantor::realtimeoperations {

void AIControlled::OnStart() {
  if (const auto driven = GetObject().Get<VantorMobileObject>()) speed = driven->GetMaxSpeed();
  roadSense = GetObject().Get<RoadSense>();
}

void AIControlled::SetPath(WaypointList value) {
  path = std::move(value);
  lastWaypoint = 0;
}

float AIControlled::Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) {
  if (roadSense) roadSense->Steer(target, direction);
  const float fullMovement = speed * (roadSense ? roadSense->GetPace() : 1) * Time::FrameTime();
  // A positive remainder replaces the full step of the frame.
  float movement = remainingMovement > 0 ? remainingMovement : fullMovement;
  if (!path.empty()) movement = std::min(movement, fullMovement * std::min(GetRamp(*path.front()), GetRamp(*path.back())));
  return StepTowards(target, direction, movement);
}

// The fraction of the full speed that is allowed this close to an end of the path.
float AIControlled::GetRamp(const Waypoint& end) const {
  constexpr float slowest = .1f, sharePerMetre = 2;
  // At .2 metres from an end the share is .4, and from .5 metres on it is 1. The lower limit keeps
  // the object from stalling at the end itself.
  return std::clamp(sharePerMetre * glm::distance(GetObject().GetPosition(), end.position), slowest, 1.f);
}

void AIControlled::ChooseSubway(int& subway, int currentPoint) {
  const auto isCurrent = [&](const Ptr<Waypoint>& waypoint) { return waypoint->id == currentPoint; };
  // The search starts behind the last match, so a waypoint that the path visits twice is found at
  // its later place.
  const auto current = std::find_if(path.begin() + static_cast<long>(lastWaypoint), path.end(), isCurrent);
  if (current == path.end()) return;
  lastWaypoint = current - path.begin() + 1;
  if (lastWaypoint == path.size()) return;

  auto ways = (*current)->subways;
  ways.insert(ways.end(), (*current)->reversedWays.begin(), (*current)->reversedWays.end());
  // The index counts subways first, then reversedWays: with 2 subways, the first reversed way is
  // 2.
  subway = static_cast<int>(std::ranges::find(ways, path[lastWaypoint]->id) - ways.begin());
}

}  // namespace vantor::realtimeoperations
