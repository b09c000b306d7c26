#pragma once
#include "game/Features/RealTimeOperations/Paths/Spline.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"

namespace vantor::realtimeoperations {

// Assembles a spline from the lanes and nodes that scene files describe.
class NetworkBuilder {
 public:
  void AddLane(const std::vector<glm::vec3>& points, bool loops);
  void AddNodes(const std::vector<Ptr<WayNode>>& nodes);
  Ptr<Spline> Finish();  // joins the stops to their lanes

 private:
  struct LanePoint {
    int Node = 0, Subway = 0;
    float Time = 0;  // the curve's parameter
  };

  int FindOrAddPoint(glm::vec3 position);
  void AddNode(WayNode& node);
  void Link(int from, glm::vec3 startHeading, int to, glm::vec3 endHeading);
  void JoinStop(int stop);
  std::optional<LanePoint> FindNearestLanePoint(glm::vec3 position, std::optional<glm::vec3> heading = {}) const;
  bool IsOnLane(const Waypoint& node) const;  // rather than on a branch to a stop or a home
  glm::vec3 GetHeading(const LanePoint& point) const;
  int SplitLane(const LanePoint& point);

  Ptr<Spline> spline = New<Spline>();
  std::vector<int> stops;
};

}  // namespace vantor::realtimeoperations
