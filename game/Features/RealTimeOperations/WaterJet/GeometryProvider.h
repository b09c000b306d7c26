#pragma once
#include <span>

#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateElement.h"

namespace vantor::realtimeoperations {

// The shape of a water jet: a tube along a parabola that leaves its object along x, bends in y, and is back at the nozzle's height
// at the target's distance. It grows out of the nozzle when the water starts, and leaves the nozzle when the water stops. Vehicles in its
// way make it rise higher.
class GeometryProvider : public ComponentUpdateElement {
 public:
  bool start = false, stop = false;  // building up, tearing down
  int segments = 2;                  // between the nozzle and the target
  int maxAdditionalSegments = 10;    // beyond the target
  float inclination = -0.05f;        // a in y = a·x², while the way is clear
  float startRadius = 1;
  float destinationRadius = 2;  // at a target that is 10 m away
  float buildUpTime = 1;        // seconds, also for tearing down
  float distanceDivisor = 1;
  int circleResolution = 16;        // points in a ring
  bool abortAtBoundingBox = false;  // the jet ends where it hits the target, or anything if it has no target
  bool followTarget = false;        // keeps `parent` turned to the target
  Ref<SceneObject> parent;

  void SetTarget(const Ptr<SceneObject>& newTarget);
  void ResetState(bool startFlag, bool stopFlag);

  bool GetActive() const { return active; }  // water is shown
  glm::vec3 GetTargetHitPoint() const { return targetHitPoint; }
  bool GetGeometryChanged() const { return geometryChanged; }  // a mesh has to be rebuilt
  int GetCircleResolution() const { return circleResolution; }
  // The rings that are shown, in the nozzle's space, and their centres in the scene.
  virtual std::span<const glm::vec3> GetGeometry() const { return start || stop ? subsetVertices : vertices; }
  virtual std::span<const glm::vec3> GetSpline() const { return start || stop ? subsetSpline : spline; }

  void OnEnable() override;
  void UpdateElement(float seconds) override;
  FIELDS(GeometryProvider, BASE(ComponentUpdateElement), segments, maxAdditionalSegments, inclination, startRadius, destinationRadius,
         buildUpTime, distanceDivisor, circleResolution, abortAtBoundingBox, followTarget, parent)

 private:
  static float GetY(float x, float a) { return x * x * a; }
  glm::vec3 GetPoint(int index, float a) const;  // the centre of a ring, in the nozzle's space
  void Aim();
  void RiseOverVehicles(float seconds);
  float FindClearBend() const;
  bool IsClear(float a) const;
  void BuildGeometry();
  void AddRing(glm::vec3 centre, glm::vec3 axis, float radius);
  bool Hits(glm::vec3 from, glm::vec3 to);
  void CheckForChanges();
  bool TakeStep(float seconds);
  bool HasRingsLeft() const { return size_t(circleResolution * segmentProgress) < vertices.size(); }
  void BuildUp(float seconds);
  void TearDown(float seconds);

  Ref<SceneObject> target;
  std::optional<glm::vec3> aim;  // where the target is, or was: the last of the water still goes there
  glm::vec3 targetHitPoint{0};
  float distance = 10;
  float bend = 0, clearBend = 0;  // the a of the current parabola, and of the one that it is changing into
  float timeToNextLook = 0;
  bool active = false, geometryChanged = false;
  int segmentProgress = 1;  // rings shown while building up, rings gone while tearing down
  float timer = 0;
  std::vector<glm::vec3> spline, subsetSpline, vertices, subsetVertices;
  std::vector<glm::vec3> circlePoints;  // the latest ring
  std::vector<glm::vec2> unitCircle;
  size_t previousVertexCount = 0;
  float previousStartRadius = 0, previousDestinationRadius = 0, previousDistance = 0, previousBend = 0;
};

}  // namespace vantor::realtimeoperations
