#pragma once
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

// A directed network of waypoints with a cubic Bézier curve for every connection. A waypoint's id is its index.
class Spline : public Object {
 public:
  // A connection with its two control points.
  struct Connection {
    int From = 0, To = 0;
    glm::vec3 StartHandle{0}, EndHandle{0};
    bool operator==(const Connection&) const = default;
  };

  static constexpr float handleOffest = 1.5f;  // from a node to the control point of a straight connection

  WaypointList waypoints;
  float resolution = 2;  // curve points for each metre, see SetSegments

  int Length() const { return static_cast<int>(waypoints.size()); }
  const Ptr<Waypoint>& operator[](int id) const { return waypoints.at(id); }
  auto begin() const { return waypoints.begin(); }
  auto end() const { return waypoints.end(); }

  WaypointList GetWaypoints(WayPointCategories use) const;
  Ptr<Waypoint> GetNearestWaypoint(WayPointCategories use, glm::vec3 target) const;  // or null
  static Ptr<Waypoint> GetNearestWaypoint(const WaypointList& waypoints, glm::vec3 target);

  // Points on the curves that leave a node. An unknown node gives the origin.
  glm::vec3 GetPointAtTime(float t, int node, int subway) const;
  glm::vec3 GetPointAtTimeReversed(float t, int node, int reversedWay) const;
  glm::vec3 GetPointBetween(float t, int from, int to) const;  // for two neighbours, whichever way they are connected
  static glm::vec3 CalculatePosition(glm::vec3 p0, glm::vec3 p1, glm::vec3 p2, glm::vec3 p3, float t);
  float GetLength(int node, int subway) const;

  // Editing. Every operation keeps subways, reversed ways and handles consistent.
  static Ptr<Spline> CreateSpline(const Ptr<Spline>& original = nullptr);  // empty, or a deep copy
  bool Equals(const Spline& other) const;
  int AddPoint(glm::vec3 position);
  void Connect(const Connection& connection);  // unless the nodes are connected already
  void ConnectSubway(int from, int to);        // in a straight line
  void DrawLine(int from, int to);
  void BreakSubway(int from, int to);
  void RemoveLine(int first, int second);  // in both directions
  bool CheckIfConsecutive(int from, int to) const;
  int Subdivide(int node, int subway, float t = .5f);  // inserts a node without changing the curve, and returns its id
  void Merge(int kept, int removed);
  void RemovePoint(int id);       // with its connections; higher ids move down
  void RemovePointClean(int id);  // and connects its predecessors to its successors
  void RemoveSinglePoints();
  void CleanWays();  // drops loops, duplicates and ways to unknown nodes; rebuilds the ids, the reversed ways and the handles
  void CleanSpline();
  void SetSegments();

  FIELDS(Spline, waypoints, resolution)

 private:
  bool Contains(int id) const { return id >= 0 && id < Length(); }
  Connection GetStraightConnection(int from, int to) const;
  std::vector<Connection> GetConnections() const;
  void SetConnections(std::vector<Connection> connections);
};

}  // namespace vantor::realtimeoperations
