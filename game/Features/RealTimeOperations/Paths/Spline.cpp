/*
 * Stores and edits a directed network whose connections are cubic curves. A waypoint keeps its
 * outgoing ways, its incoming ways and one handle list for both: first the handles of the subways,
 * then those of the reversed ways. Connect and BreakSubway change these lists together, and the
 * curve functions find their control points through the same indices. RemovePoint and CleanWays
 * take a snapshot with GetConnections and rebuild all lists with SetConnections. The segments
 * stand apart: after an edit, SetSegments has to run again to match the new ways.
 */
#include "game/Features/RealTimeOperations/Paths/Spline.h"

namespace vantor::realtimeoperations {

namespace {

// The index of the last occurrence, or 0.
int IndexOfWay(const std::vector<int>& ways, int id) {
  const auto found = std::find(ways.rbegin(), ways.rend(), id);
  // In {4, 7, 4}, the search for 4 stops at the last element: 3 - 1 = 2. As 0 also stands for a
  // missing id, a caller that can't be sure must check for it separately.
  return found == ways.rend() ? 0 : static_cast<int>(ways.rend() - found) - 1;
}

}  // namespace

// --- Finding waypoints

WaypointList Spline::GetWaypoints(WayPointCategories use) const {
  WaypointList found;
  std::ranges::copy_if(waypoints, std::back_inserter(found), [&](const auto& waypoint) { return waypoint->Is(use); });
  return found;
}

Ptr<Waypoint> Spline::GetNearestWaypoint(WayPointCategories use, glm::vec3 target) const {
  return GetNearestWaypoint(GetWaypoints(use), target);
}

Ptr<Waypoint> Spline::GetNearestWaypoint(const WaypointList& waypoints, glm::vec3 target) {
  const auto getDistance = [&](const auto& waypoint) { return glm::distance(waypoint->position, target); };
  return waypoints.empty() ? nullptr : std::ranges::min(waypoints, {}, getDistance);
}

// --- Points on the curves

glm::vec3 Spline::CalculatePosition(glm::vec3 p0, glm::vec3 p1, glm::vec3 p2, glm::vec3 p3, float t) {
  const float u = 1 - t;
  return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
}

glm::vec3 Spline::GetPointAtTime(float t, int node, int subway) const {
  if (!Contains(node)) return glm::vec3(0);
  const auto& from = *waypoints[node];
  const auto& to = *waypoints.at(from.subways.at(subway));
  const int endHandle = to.GetHandleFromReverseWays(IndexOfWay(to.reversedWays, node));
  return CalculatePosition(from.position, from.handles.at(subway), to.handles.at(endHandle), to.position, t);
}

// Runs the same curve backwards: t = 0 is the node itself and t = 1 its predecessor, so the two
// control points change places.
glm::vec3 Spline::GetPointAtTimeReversed(float t, int node, int reversedWay) const {
  if (!Contains(node)) return glm::vec3(0);
  const auto& from = *waypoints[node];
  const auto& to = *waypoints.at(from.reversedWays.at(reversedWay));
  const int startHandle = from.GetHandleFromReverseWays(reversedWay);
  return CalculatePosition(from.position, from.handles.at(startHandle), to.handles.at(IndexOfWay(to.subways, node)), to.position, t);
}

glm::vec3 Spline::GetPointBetween(float t, int from, int to) const {
  const auto& node = *waypoints.at(from);
  return CheckIfConsecutive(from, to) ? GetPointAtTime(t, from, IndexOfWay(node.subways, to))
                                      : GetPointAtTimeReversed(t, from, IndexOfWay(node.reversedWays, to));
}

float Spline::GetLength(int node, int subway) const {
  constexpr int pieces = 10;
  float length = 0;
  for (int i = 0; i < pieces; ++i)
    length += glm::distance(GetPointAtTime(float(i) / pieces, node, subway), GetPointAtTime(float(i + 1) / pieces, node, subway));
  return length;
}

// --- Editing

Spline::Connection Spline::GetStraightConnection(int from, int to) const {
  const auto start = waypoints.at(from)->position, end = waypoints.at(to)->position;
  // Nodes at 0 and 10 get handles at 1.5 and 8.5. For two nodes at the same place, normalizing
  // would give NaN, so their handles lie on the nodes.
  const auto step = start == end ? glm::vec3(0) : glm::normalize(end - start) * handleOffest;
  return {from, to, start + step, end - step};
}

// Missing handles are those of a straight line; connections to unknown nodes are left out.
std::vector<Spline::Connection> Spline::GetConnections() const {
  std::vector<Connection> connections;
  for (int id = 0; id < Length(); ++id) {
    const auto& from = *waypoints[id];
    for (size_t subway = 0; subway < from.subways.size(); ++subway) {
      if (!Contains(from.subways[subway])) continue;
      auto connection = GetStraightConnection(id, from.subways[subway]);
      const auto& to = *waypoints[connection.To];
      const size_t endHandle = to.GetHandleFromReverseWays(IndexOfWay(to.reversedWays, id));
      if (subway < from.handles.size()) connection.StartHandle = from.handles[subway];
      // IndexOfWay gives 0 for a missing way too; without the count, the handle of another way
      // would be taken.
      if (std::ranges::count(to.reversedWays, id) && endHandle < to.handles.size()) connection.EndHandle = to.handles[endHandle];
      connections.push_back(connection);
    }
  }
  return connections;
}

// Drops loops and duplicates.
void Spline::SetConnections(std::vector<Connection> connections) {
  // All lists are emptied before the first Connect, because each call changes both ends of a
  // connection. Of duplicates, the first one keeps its handles.
  for (int id = 0; const auto& waypoint : waypoints) {
    waypoint->id = id++;
    waypoint->subways.clear();
    waypoint->reversedWays.clear();
    waypoint->handles.clear();
  }
  for (const auto& connection : connections) Connect(connection);
}

void Spline::Connect(const Connection& connection) {
  if (connection.From == connection.To || CheckIfConsecutive(connection.From, connection.To)) return;
  auto& from = *waypoints.at(connection.From);
  auto& to = *waypoints.at(connection.To);
  // Goes in before the subway is added, while the count is still the new subway's index: behind
  // the other subways' handles and before those of the reversed ways.
  from.handles.insert(from.handles.begin() + std::ssize(from.subways), connection.StartHandle);
  from.subways.push_back(connection.To);
  // Reversed ways stay in ascending order. With one subway and reversed ways {2, 5}, a connection
  // from 4 gets place 1, and its handle goes to index 1 + 1 = 2.
  const auto place = std::ranges::lower_bound(to.reversedWays, connection.From);
  to.handles.insert(to.handles.begin() + std::ssize(to.subways) + (place - to.reversedWays.begin()), connection.EndHandle);
  to.reversedWays.insert(place, connection.From);
}

Ptr<Spline> Spline::CreateSpline(const Ptr<Spline>& original) {
  auto copy = original ? New<Spline>(*original) : New<Spline>();
  // Copying the spline copies only the pointers; without this step, both would edit the same
  // waypoints.
  for (auto& waypoint : copy->waypoints) waypoint = New<Waypoint>(*waypoint);
  return copy;
}

bool Spline::Equals(const Spline& other) const {
  const auto position = [](const Ptr<Waypoint>& waypoint) { return waypoint->position; };
  return std::ranges::equal(waypoints, other.waypoints, {}, position, position) && GetConnections() == other.GetConnections();
}

int Spline::AddPoint(glm::vec3 position) {
  const auto waypoint = New<Waypoint>();
  waypoint->id = Length();
  waypoint->position = position;
  waypoints.push_back(waypoint);
  return waypoint->id;
}

void Spline::ConnectSubway(int from, int to) { Connect(GetStraightConnection(from, to)); }

void Spline::DrawLine(int from, int to) {
  ConnectSubway(from, to);
  CleanWays();
}

void Spline::BreakSubway(int from, int to) {
  if (!CheckIfConsecutive(from, to)) return;
  auto& start = *waypoints[from];
  auto& end = *waypoints.at(to);
  const int subway = IndexOfWay(start.subways, to), reversedWay = IndexOfWay(end.reversedWays, from);
  start.handles.erase(start.handles.begin() + subway);
  start.subways.erase(start.subways.begin() + subway);
  end.handles.erase(end.handles.begin() + end.GetHandleFromReverseWays(reversedWay));
  end.reversedWays.erase(end.reversedWays.begin() + reversedWay);
}

void Spline::RemoveLine(int first, int second) {
  BreakSubway(first, second);
  BreakSubway(second, first);
}

bool Spline::CheckIfConsecutive(int from, int to) const { return std::ranges::count(waypoints.at(from)->subways, to) > 0; }

// Splits the curve at t into two that trace the same line. On one axis with points 0, 1.5, 8.5, 10
// and t = .5, the steps give .75, 5 and 9.25, then 2.875 and 7.125, and the new node at 5. The new
// way goes to the end of the node's subways, so the indices behind the split one move down.
int Spline::Subdivide(int node, int subway, float t) {
  const auto from = waypoints.at(node), to = waypoints.at(from->subways.at(subway));
  const auto startHandle = from->handles.at(subway);
  const auto endHandle = to->handles.at(to->GetHandleFromReverseWays(IndexOfWay(to->reversedWays, node)));
  // De Casteljau's construction.
  const auto first = glm::mix(from->position, startHandle, t), middle = glm::mix(startHandle, endHandle, t);
  const auto last = glm::mix(endHandle, to->position, t);
  const auto before = glm::mix(first, middle, t), after = glm::mix(middle, last, t);

  const int id = AddPoint(glm::mix(before, after, t));
  waypoints[id]->biDirectionalPoint = from->biDirectionalPoint;
  BreakSubway(node, to->id);
  Connect({node, id, first, before});
  Connect({id, to->id, after, last});
  return id;
}

void Spline::Merge(int kept, int removed) {
  if (kept == removed) return;
  // Works on a snapshot, so that Connect may edit the lists meanwhile. Connections that don't
  // touch the removed node exist already and are refused, as is a way between the two nodes, which
  // has become a loop.
  for (auto connection : GetConnections()) {
    if (connection.From == removed) connection.From = kept;
    if (connection.To == removed) connection.To = kept;
    Connect(connection);
  }
  // Ids above the removed one shift: with kept 5 and removed 2, the kept node ends up as 4.
  RemovePoint(removed);
}

void Spline::RemovePoint(int id) {
  if (!Contains(id)) return;
  auto connections = GetConnections();
  std::erase_if(connections, [&](const Connection& connection) { return connection.From == id || connection.To == id; });
  for (auto& connection : connections) {
    // The comparison counts as 1 or 0: without node 3, id 5 becomes 4 and id 2 stays.
    connection.From -= connection.From > id;
    connection.To -= connection.To > id;
  }
  waypoints.erase(waypoints.begin() + id);
  SetConnections(std::move(connections));
}

void Spline::RemovePointClean(int id) {
  const auto removed = waypoints.at(id);
  for (const int from : removed->reversedWays)
    for (const int to : removed->subways) ConnectSubway(from, to);
  RemovePoint(id);
}

void Spline::RemoveSinglePoints() {
  // Goes from the highest id down, because a removal then shifts only ids that were already
  // checked.
  for (int id = Length(); id-- > 0;)
    if (waypoints[id]->subways.empty() && waypoints[id]->reversedWays.empty()) RemovePoint(id);
}

void Spline::CleanWays() { SetConnections(GetConnections()); }

void Spline::CleanSpline() {
  CleanWays();
  RemoveSinglePoints();
}

void Spline::SetSegments() {
  constexpr float withoutLength = 10;
  for (const auto& waypoint : waypoints) {
    waypoint->segments.clear();
    for (int subway = 0; subway < std::ssize(waypoint->subways); ++subway) {
      const float points = GetLength(waypoint->id, subway) * resolution;
      // The step of t from one curve point to the next: 5 metres at a resolution of 2 make 10
      // points, hence .1. A curve without length gets a fixed value instead of a division by zero.
      waypoint->segments.push_back(points == 0 ? withoutLength : 1 / points);
    }
  }
}

}  // namespace vantor::realtimeoperations
