#pragma once
#include <map>

#include "game/Features/RealTimeOperations/Commands/Obstacle.h"
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"

namespace vantor::realtimeoperations {

class Car;

// A unit vehicle's view of its network: where it enters, parks and leaves, the paths in between, and its arrival.
class SquadRetractLogic : public Behaviour {
 public:
  Ptr<Waypoint> HomePos;
  Ptr<Waypoint> TargetPos;   // where it is meant to stop
  Ptr<Waypoint> CurrentPos;  // where it last stopped
  bool Arrived = false;      // cleared by the drive action that consumes it

  // Chooses the waypoints that are null; two frames later the vehicle drives in and its crew gets out.
  void Init(const Ptr<Waypoint>& homePosition, const Ptr<Waypoint>& startPosition, const Ptr<Waypoint>& exitPosition);
  void SetHomePositionManual(const Ptr<Waypoint>& home, const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit);
  void SetHomePosition();  // makes the home position the target
  void PostInit();         // puts the vehicle on its entry

  // The network's waypoints of one category: the stopping places for towing, ladder, boats and helicopters.
  const WaypointList& GetPositions(WayPointCategories category) const;
  WaypointList GetFree(WaypointList places) const;           // those that no other holds and nobody lies on
  WaypointList GetUsable(WaypointList places) const;         // the free ones, or else those where an idle vehicle can make room
  Obstacle FindObstacleAt(const WaypointList& stops) const;  // what keeps it from all of them
  void MakeRoomAt(const Waypoint& place) const;              // sends its network's idle vehicles home that stand there or reach into it
  Ptr<Waypoint> FindFreePosition(WayPointCategories category, glm::vec3 near) const;  // the nearest, or null
  Ptr<Waypoint> FindFreePosition(const WaypointList& candidates, glm::vec3 near) const;
  float GetContactOnWayTo(const Ptr<Waypoint>& stop);                  // see RoadSense::GetContactAtEnd
  Ptr<Waypoint> GetNearestExitPoint(const Ptr<Waypoint>& from) const;  // null if there is none
  Ptr<Waypoint> GetTargetPos() const;                                  // a place to stop when all homes are taken

  // Paths are empty when one of their ends is null.
  WaypointList GetPath(const Ptr<Waypoint>& start, const Ptr<Waypoint>& end);
  WaypointList GetEntryPath();  // also claims the home position
  WaypointList GetExitPath();
  static float pathLength(const WaypointList& path);

  Ptr<FollowSpline> GetFollowSpline() const { return followSpline; }
  void DriveAlong(WaypointList path);  // starts on its first waypoint and stops on its last
  void ArrivedAtTarget();              // stops the vehicle if it is on TargetPos
  void Stop();                         // stops at its current position
  void SetCarving(bool carves);        // whether people walk around it

  FIELDS(SquadRetractLogic, BASE(Behaviour))

 private:
  bool ConnectToNetwork();
  void CollectWaypoints(const Ptr<Waypoint>& home, const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit);
  void SetStartAndExit(const Ptr<Waypoint>& start, const Ptr<Waypoint>& exit);
  Routine SetUpArrival(Ptr<Waypoint> homePosition);
  void SetupHomePositions(const Ptr<Waypoint>& homePosition);
  Ptr<Waypoint> ChooseHomePosition();
  WaypointList FindStopsForTargets() const;
  void PutObstructingHomesLast(WaypointList& homes) const;
  bool IsTaken(const Waypoint& place) const;  // by another vehicle
  bool HasRoomAt(const Waypoint& place) const;
  WaypointList GoRoundParkedVehicles(const WaypointList& path);
  void SetSolid(bool isSolid);

  std::map<WayPointCategories, WaypointList> positions;
  Ptr<Waypoint> startPos, exitPos;
  glm::vec3 centerOfOperation{0};
  Ptr<AstarPath> astarPath;
  Ref<FollowSpline> followSpline;
  Ref<Car> thisCar;
};

}  // namespace vantor::realtimeoperations
