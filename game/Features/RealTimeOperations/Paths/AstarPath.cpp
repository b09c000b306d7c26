/*
 * Runs an A* search over the network's waypoints and returns the chain of nodes from start to
 * goal. GetPath takes the open node with the lowest score, closes it and lets NeighbourCheck offer
 * its neighbours to Reach, which records the cheaper way to each. TraceBack then follows the
 * parents from the goal. The search state lives in members that each call resets, so one object
 * cannot run two searches at once.
 */
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

AstarPath::AstarPath(const Ptr<Spline>& spline) : actSpline(spline), grid(spline->waypoints) {
  // Ids become indices, because points and the spline are both looked up by id.
  for (int id = 0; const auto& waypoint : *spline) waypoint->id = id++;
}

WaypointList AstarPath::GetPath(const Waypoint& start, const Waypoint& end) {
  const auto first = grid.FindClosestWaypoint(start.position), goal = grid.FindClosestWaypoint(end.position);
  if (!first) return {};
  points.assign(actSpline->Length(), {});
  sortedOpenList = {{0, first->id}};
  while (!sortedOpenList.empty()) {
    const int id = sortedOpenList.extract(sortedOpenList.begin()).value().id;
    if (id == goal->id) return TraceBack(id);
    points[id].Status = WaypointListPoint::State::Closed;
    NeighbourCheck(*(*actSpline)[id], *goal);
  }
  Logger(this).LogError("Editor | No path on the splines found, start and end point are not connected, we got stuck!");
  return {};
}

void AstarPath::NeighbourCheck(const Waypoint& current, const Waypoint& goal) {
  const auto& map = *actSpline;
  for (const int id : current.subways) Reach(current, *map[id], goal);
  for (const int id : current.reversedWays)
    if (map[id]->biDirectionalPoint) Reach(current, *map[id], goal);
}

void AstarPath::Reach(const Waypoint& from, const Waypoint& to, const Waypoint& goal) {
  using State = WaypointListPoint::State;
  auto& point = points[to.id];
  if (point.Status == State::Closed) return;
  const float g = points[from.id].gScore + GetMovementCost(from, to);
  const float f = g + glm::distance(to.position, goal.position);
  if (point.Status == State::Open) {
    if (point.fScore <= f) return;
    // The entry is found by its old score, so it has to go before point is overwritten.
    sortedOpenList.erase({point.fScore, to.id});
  }
  point = {State::Open, from.id, g, f};
  sortedOpenList.insert({f, to.id});
}

// A 10 m step onto an occupied node costs 20, and 24 against the connection at the default
// reverseCost.
float AstarPath::GetMovementCost(const Waypoint& from, const Waypoint& to) const {
  constexpr float blockedByObjectiveCost = 1000, occupiedCost = 10, avoidedCost = 50;
  float cost = glm::distance(from.position, to.position);
  if (to.isBlockedByObjective()) cost += blockedByObjectiveCost;
  if (to.isBlockedSpot()) cost += occupiedCost;
  if (avoided.contains(to.id)) cost += avoidedCost;
  return actSpline->CheckIfConsecutive(from.id, to.id) ? cost : cost * reverseCost;
}

WaypointList AstarPath::TraceBack(int id) const {
  WaypointList path;
  for (; id >= 0; id = points[id].parent) path.push_back((*actSpline)[id]);
  std::ranges::reverse(path);
  return path;
}

}  // namespace vantor::realtimeoperations
