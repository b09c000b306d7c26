/*
 * Builds the road network from lanes and placed nodes, then ties lone nodes to the nearest lane.
 * AddLane and AddNodes turn positions into waypoints through FindOrAddPoint, which merges close
 * ones, and connect them by Link. Finish has to come last: it collects the nodes without any
 * connection as stops, and JoinStop gives each a branch that leaves a lane before the stop and
 * returns to one behind it.
 */
#include "game/Features/RealTimeOperations/Paths/NetworkBuilder.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float JoinDistance = .5f;
constexpr float ShortestBranch = 7;  // metres along the lane between a stop and the places where its branch leaves and returns
constexpr int SamplesPerCurve = 10;

template <class T>
void AppendAll(std::vector<T>& list, const std::vector<T>& items) {
  list.insert(list.end(), items.begin(), items.end());
}

}  // namespace

// Takes the first node within reach, not the nearest, so lanes whose ends lie up to half a metre
// apart are joined.
int NetworkBuilder::FindOrAddPoint(glm::vec3 position) {
  for (const auto& waypoint : *spline)
    if (glm::distance(waypoint->position, position) <= JoinDistance) return waypoint->id;
  return spline->AddPoint(position);
}

// The handles make the curve a circular arc where the headings allow it.
void NetworkBuilder::Link(int from, glm::vec3 startHeading, int to, glm::vec3 endHeading) {
  const auto start = (*spline)[from]->position, end = (*spline)[to]->position;
  const float turn = std::acos(std::clamp(glm::dot(startHeading, endHeading), -1.f, 1.f));
  // For points 10 m apart a straight run gives 3.33, a third of the way, and a right-angle turn
  // 3.9.
  const float reach = glm::distance(start, end) / (3 * std::pow(std::cos(turn / 4), 2.f));
  spline->Connect({from, to, start + startHeading * reach, end - endHeading * reach});
}

void NetworkBuilder::AddLane(const std::vector<glm::vec3>& points, bool loops) {
  const int count = static_cast<int>(points.size());
  // Past the end of an open lane the index sticks to the last point. The step there is zero, so
  // the heading comes from the one real neighbour.
  const auto at = [&](int index) { return points[loops ? (index + count) % count : std::clamp(index, 0, count - 1)]; };
  const auto direction = [](glm::vec3 step) { return step == glm::vec3(0) ? step : glm::normalize(step); };
  const auto heading = [&](int index) { return direction(direction(at(index + 1) - at(index)) + direction(at(index) - at(index - 1))); };
  for (int i = 0; i < count - (loops ? 0 : 1); ++i) {
    const int from = FindOrAddPoint(at(i));
    (*spline)[from]->biDirectionalPoint = true;
    Link(from, heading(i), FindOrAddPoint(at(i + 1)), heading(i + 1));
  }
}

void NetworkBuilder::AddNode(WayNode& node) {
  node.Point = (*spline)[FindOrAddPoint(node.GetObject().GetPosition())];
  auto& point = *node.Point;
  point.biDirectionalPoint |= node.TwoWay;
  for (const auto category : node.Categories)
    if (!point.Is(category)) point.categories.push_back(category);
  AppendAll(point.eventCategories, node.EventCategories);
  AppendAll(point.blockingObjectives, node.BlockingObjectives);
  AppendAll(point.wreckObjective, node.WreckObjective);
}

void NetworkBuilder::AddNodes(const std::vector<Ptr<WayNode>>& nodes) {
  // All nodes need their Point first, because a link may lead to a node later in the list.
  for (const auto& node : nodes) AddNode(*node);
  for (const auto& node : nodes)
    for (const auto& next : node->To)
      if (next && next->Point && next->Path == node->Path)
        Link(node->Point->id, node->GetObject().GetForward(), next->Point->id, next->GetObject().GetForward());
}

Ptr<Spline> NetworkBuilder::Finish() {
  // The stops are collected before the first one is joined, in ascending order of id as IsOnLane's
  // binary search needs.
  for (const auto& waypoint : *spline)
    if (waypoint->subways.empty() && waypoint->reversedWays.empty()) stops.push_back(waypoint->id);
  for (const int stop : stops) JoinStop(stop);
  return spline;
}

glm::vec3 NetworkBuilder::GetHeading(const LanePoint& point) const {
  constexpr float step = .01f;
  return glm::normalize(spline->GetPointAtTime(point.Time + step, point.Node, point.Subway) -
                        spline->GetPointAtTime(point.Time - step, point.Node, point.Subway));
}

// Curves that touch a stop do not count as lanes, so no branch starts from another stop's branch.
bool NetworkBuilder::IsOnLane(const Waypoint& node) const { return !node.IsHomePosition() && !std::ranges::binary_search(stops, node.id); }

// With a heading, lanes that run another way seem farther than they are.
std::optional<NetworkBuilder::LanePoint> NetworkBuilder::FindNearestLanePoint(glm::vec3 position, std::optional<glm::vec3> heading) const {
  constexpr float wrongWayDistance = 8;
  std::optional<LanePoint> nearest;
  float nearestDistance = std::numeric_limits<float>::max();
  for (const auto& from : *spline) {
    if (!IsOnLane(*from)) continue;
    for (int subway = 0; subway < std::ssize(from->subways); ++subway) {
      const auto& to = *(*spline)[from->subways[subway]];
      const float span = glm::distance(from->position, to.position);
      // Assumes that a curve stays within twice its span of its start: with a span of 10 m, a
      // start 50 m away is skipped once something nearer than 30 m is known.
      if (glm::distance(position, from->position) - 2 * span > nearestDistance || !IsOnLane(to)) continue;
      for (int sample = 0; sample <= SamplesPerCurve; ++sample) {
        const LanePoint point{from->id, subway, float(sample) / SamplesPerCurve};
        float distance = glm::distance(position, spline->GetPointAtTime(point.Time, point.Node, point.Subway));
        // Adds 8 m for a lane at right angles and 16 m for an opposite one.
        if (heading && distance < nearestDistance) distance += wrongWayDistance * (1 - glm::dot(*heading, GetHeading(point)));
        if (distance >= nearestDistance) continue;
        nearest = point;
        nearestDistance = distance;
      }
    }
  }
  return nearest;
}

int NetworkBuilder::SplitLane(const LanePoint& point) {
  if (point.Time <= 0) return point.Node;
  if (point.Time >= 1) return (*spline)[point.Node]->subways[point.Subway];
  return spline->Subdivide(point.Node, point.Subway, point.Time);
}

// The stop takes the lane's heading, so that a vehicle pulls in and out in two gentle bends.
void NetworkBuilder::JoinStop(int stop) {
  const auto position = (*spline)[stop]->position;
  const auto beside = FindNearestLanePoint(position);
  if (!beside) return;
  const auto heading = GetHeading(*beside);
  const auto onLane = spline->GetPointAtTime(beside->Time, beside->Node, beside->Subway);
  // A stop 3 m from the lane leaves and returns 7 m along it, one at 12 m takes 12 m, so the bends
  // stay gentle.
  const auto branch = heading * std::max(ShortestBranch, glm::distance(position, onLane));

  const auto before = *FindNearestLanePoint(onLane - branch, heading);
  const auto leavingHeading = GetHeading(before);
  Link(SplitLane(before), leavingHeading, stop, heading);
  // Searched only now, because splitting the lane for before may have changed the curve that a
  // LanePoint names.
  const auto after = *FindNearestLanePoint(onLane + branch, heading);
  const auto returningHeading = GetHeading(after);
  Link(stop, heading, SplitLane(after), returningHeading);
}

}  // namespace vantor::realtimeoperations
