#pragma once
#include <set>

#include "game/Features/RealTimeOperations/Paths/Spline.h"
#include "game/Features/RealTimeOperations/Paths/WaypointGrid.h"

namespace vantor::realtimeoperations {

// Finds the cheapest chain of waypoints through one network. Blocked nodes are expensive, never forbidden.
class AstarPath : public Object {
 public:
  explicit AstarPath(const Ptr<Spline>& spline);

  const Ptr<Spline> actSpline;
  float reverseCost = 1.2f;  // the factor for moving against a one-way connection
  std::set<int> avoided;     // nodes that are worth a detour

  // From the node nearest to start to the node nearest to end. Empty for an empty network, and with an error when no way exists.
  WaypointList GetPath(const Waypoint& start, const Waypoint& end);

 private:
  // What the running search knows of one node.
  struct WaypointListPoint {
    enum class State { Unseen, Open, Closed };
    State Status = State::Unseen;
    int parent = -1;
    float gScore = 0, fScore = 0;
  };
  // An entry of the open list; the id breaks ties.
  struct WayPointSearch {
    float fValue;
    int id;
    auto operator<=>(const WayPointSearch&) const = default;
  };

  void NeighbourCheck(const Waypoint& current, const Waypoint& goal);
  void Reach(const Waypoint& from, const Waypoint& to, const Waypoint& goal);
  float GetMovementCost(const Waypoint& from, const Waypoint& to) const;
  WaypointList TraceBack(int id) const;

  WaypointGrid grid;
  std::vector<WaypointListPoint> points;  // by id
  std::set<WayPointSearch> sortedOpenList;
};

}  // namespace vantor::realtimeoperations
