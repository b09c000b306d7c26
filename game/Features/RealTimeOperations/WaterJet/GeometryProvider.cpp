#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"

#include "engine/Physics/Physics.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float ReferenceDistance = 10;  // at which the jet has its destination radius
constexpr float ShortestAxis = 0.001f;
constexpr float NegligibleBend = 0.001f;
constexpr float SecondsBetweenLooks = 0.5f, RisingSpeed = 4;
}  // namespace

void GeometryProvider::OnEnable() {
  previousStartRadius = startRadius;
  previousDestinationRadius = destinationRadius;
  circlePoints.assign(circleResolution, glm::vec3(0));
  vertices.clear();
  unitCircle.clear();
  for (int i = 0; i < circleResolution; ++i) {
    const float angle = glm::two_pi<float>() * float(i) / float(circleResolution);
    unitCircle.emplace_back(std::cos(angle), std::sin(angle));
  }
}

void GeometryProvider::SetTarget(const Ptr<SceneObject>& newTarget) {
  target = newTarget;
  Aim();
}

// The nozzle moves with whoever holds it, also while the last of the water is in the air. The mesh isn't rebuilt for his breathing.
void GeometryProvider::Aim() {
  constexpr float breath = .1f;
  if (target) aim = target->GetPosition();
  if (!aim) return;
  if (followTarget && parent) parent->LookAt(*aim);
  const float newDistance = glm::length(GetObject().ToLocal(*aim)) / distanceDivisor;  // whoever holds it may be scaled
  if (std::abs(newDistance - distance) > breath) distance = newDistance;
}

void GeometryProvider::ResetState(bool startFlag, bool stopFlag) {
  if (startFlag) bend = clearBend = FindClearBend();
  start = startFlag;
  stop = stopFlag;
  segmentProgress = 1;
}

void GeometryProvider::UpdateElement(float seconds) {
  if (!abortAtBoundingBox && target && !spline.empty()) targetHitPoint = spline.back();
  Aim();
  if (active || start) {
    RiseOverVehicles(seconds);
    BuildGeometry();
  }
  if (start)
    BuildUp(seconds);
  else if (stop)
    TearDown(seconds);
  else
    segmentProgress = 1;
}

glm::vec3 GeometryProvider::GetPoint(int index, float a) const {
  const auto onParabola = [&](int i) {
    const float x = distance / float(segments) * (float(i) - float(segments) / 2);
    return glm::vec3(x, GetY(x, a), 0);
  };
  return onParabola(index) - onParabola(0);
}

void GeometryProvider::RiseOverVehicles(float seconds) {
  timeToNextLook -= seconds;
  if (timeToNextLook <= 0) {
    timeToNextLook = SecondsBetweenLooks;
    clearBend = FindClearBend();
  }
  bend = std::abs(clearBend - bend) < NegligibleBend ? clearBend : glm::mix(bend, clearBend, std::min(1.f, RisingSpeed * seconds));
}

// The flattest arc that clears all vehicles, or the usual one if none does.
float GeometryProvider::FindClearBend() const {
  for (const float steepness : {1.f, 1.6f, 2.4f, 3.6f, 5.f})
    if (IsClear(steepness * inclination)) return steepness * inclination;
  return inclination;
}

bool GeometryProvider::IsClear(float a) const {
  if (!target) return true;
  const auto isInTheWay = [&](const ColliderHit& hit) {
    const auto vehicle = hit.GetObject().GetInParents<Car>();
    return vehicle && !GetObject().IsBelow(vehicle->GetObject()) && !target->IsBelow(vehicle->GetObject());
  };
  const QueryFilter vehicles{.Layers = LayerMask({Layer::Car, Layer::Squad}), .Triggers = false};
  for (int i = 0; i < segments; ++i) {
    const glm::vec3 from = GetObject().ToWorld(GetPoint(i, a)), way = GetObject().ToWorld(GetPoint(i + 1, a)) - from;
    const float length = glm::length(way);
    if (length > ShortestAxis && std::ranges::any_of(Physics::CastRayAll({from, way / length}, length, vehicles), isInTheWay)) return false;
  }
  return true;
}

void GeometryProvider::BuildGeometry() {
  const auto point = [this](int index) { return GetPoint(index, bend); };
  const float widening = (destinationRadius - startRadius) / float(segments) * distance / ReferenceDistance;
  const int last = segments + maxAdditionalSegments;

  spline.assign(1, GetObject().GetPosition());
  vertices.clear();
  bool obstructed = false;
  for (int i = 0;; ++i) {
    AddRing(point(i), point(i + 1) - point(i), startRadius + float(i) * widening);
    if (obstructed || i == last) break;
    const glm::vec3 next = GetObject().ToWorld(point(i + 1));
    obstructed = abortAtBoundingBox && Hits(spline.back(), next);
    spline.push_back(next);
  }
  CheckForChanges();
}

// Without an axis to speak of, the previous ring is repeated.
void GeometryProvider::AddRing(glm::vec3 centre, glm::vec3 axis, float radius) {
  if (glm::length(axis) > ShortestAxis) {
    const glm::vec3 along = glm::normalize(axis);
    const glm::vec3 right = glm::normalize(glm::cross(along, glm::vec3(0, 1, 0))), up = glm::cross(right, along);
    for (size_t i = 0; i < circlePoints.size(); ++i) circlePoints[i] = centre + (right * unitCircle[i].x - up * unitCircle[i].y) * radius;
  }
  vertices.insert(vertices.end(), circlePoints.begin(), circlePoints.end());
}

bool GeometryProvider::Hits(glm::vec3 from, glm::vec3 to) {
  targetHitPoint = to;
  const float length = glm::distance(from, to);
  if (length <= ShortestAxis) return false;
  for (const auto& hit : Physics::CastRayAll({from, (to - from) / length}, length)) {
    if (!target) return true;
    if (target != &hit.GetObject()) continue;
    targetHitPoint = hit.Point;
    return true;
  }
  return false;
}

void GeometryProvider::CheckForChanges() {
  geometryChanged = start || stop || startRadius != previousStartRadius || destinationRadius != previousDestinationRadius ||
                    distance != previousDistance || bend != previousBend || vertices.size() != previousVertexCount;
  previousStartRadius = startRadius;
  previousDestinationRadius = destinationRadius;
  previousDistance = distance;
  previousBend = bend;
  previousVertexCount = vertices.size();
}

// Whether it is time to add or remove the next ring.
bool GeometryProvider::TakeStep(float seconds) {
  const float speedPerSegment = buildUpTime / float(maxAdditionalSegments + segments);
  timer += seconds;
  if (timer <= speedPerSegment) return false;
  timer = 0;
  ++segmentProgress;
  subsetVertices.clear();
  subsetSpline.clear();
  return true;
}

void GeometryProvider::BuildUp(float seconds) {
  if (!TakeStep(seconds)) return;
  active = true;
  if (!HasRingsLeft()) return ResetState(false, stop);
  subsetVertices.assign(vertices.begin(), vertices.begin() + circleResolution * segmentProgress);
  subsetSpline.assign(spline.begin(), spline.begin() + segmentProgress);
}

void GeometryProvider::TearDown(float seconds) {
  if (subsetSpline.empty()) subsetSpline = spline;
  if (!TakeStep(seconds)) return;
  if (!HasRingsLeft()) {
    active = false;
    return ResetState(false, false);
  }
  subsetVertices.assign(vertices.begin() + circleResolution * segmentProgress, vertices.end());
  subsetSpline.assign(spline.begin() + segmentProgress, spline.end());
}

}  // namespace vantor::realtimeoperations
