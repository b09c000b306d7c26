#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Paths/Course.h"

namespace vantor::realtimeoperations {

// Steers a unit vehicle around obstacles, and lets it wait for other vehicles and for persons who cross its way. It never holds a drive up
// for long: without room or out of patience, the vehicle goes on regardless.
class RoadSense : public Behaviour {
 public:
  static constexpr float Patience = 6;  // seconds that it may lose by giving way before it goes on regardless

  void Begin(const Spline& spline, const WaypointList& path, float speed);
  void End() { isDriving = false; }

  void Steer(glm::vec3& target, glm::vec3& direction);  // moves the follower's next point to the side
  float GetPace() const { return pace; }                // as a fraction of full speed
  Footprint GetFootprint() const;
  bool HasRoomAt(glm::vec3 stop) const;  // false if somebody lies there; a boat makes room for swimmers
  // How much the vehicle would touch what stands along the last metres of a path: 0 for a free way, about 10 for a parked vehicle.
  float GetContactAtEnd(const Spline& spline, const WaypointList& path) const;
  struct Contact {
    float Sum = 0, Deepest = 0;
    glm::vec2 Place{0};  // of the deepest one
  };
  Contact FindContactWithParked(const Spline& spline, const WaypointList& path) const;  // along the whole path

  void OnUpdate() override;
  FIELDS(RoadSense, BASE(Behaviour))

 private:
  void PlanFrom(int station);
  std::vector<Footprint> FindParkedVehicles() const;  // also where others are about to park
  std::vector<Footprint> FindStandingObstacles(glm::vec3 around) const;
  void ClearWay() const;
  void HoldWalkersBack() const;
  std::vector<Ptr<RoadSense>> FindTraffic() const;
  bool MustWait() const;
  void UpdateWayAhead();
  bool MustGiveWayTo(const RoadSense& other) const;
  bool IsPullingOut() const { return !isArriving && travelled < 1; }
  Footprint Predict(float seconds) const { return course.GetFootprint(travelled + speed * pace * seconds); }

  Course course;
  std::vector<Footprint> wayAhead;  // the places that it will take up, every few metres
  bool isDriving = false;
  bool isArriving = false;  // from outside the map
  bool isLeaving = false;   // or has left
  bool isReversing = false;
  bool isStanding = false;  // to let somebody pass
  glm::vec2 lastTarget{0};
  float travelled = 0;  // metres along the path
  int plannedFrom = 0;
  float speed = 0, pace = 1, timeLost = 0;
};

}  // namespace vantor::realtimeoperations
