#pragma once
#include "game/Features/RealTimeOperations/Paths/Spline.h"

namespace vantor::realtimeoperations {

class WayNode;

// The tags of the objects that hold the networks of units.
inline constexpr std::string_view VehiclePathTag = "VehiclePath", ShipPathTag = "ShipPath", HelicopterPathTag = "HelicopterPath";

// Binds a network of ways to a scene object. Unless the scene gives it a spline, it gathers one from its own Points and from the
// WayNodes of all loaded scenes, hidden ones included.
class SplineWindow : public Behaviour {
 public:
  std::vector<glm::vec3> Points;  // a smooth lane through these local positions
  bool Loop = false;              // connects the last point back to the first

  static Ptr<SplineWindow> FindTagged(std::string_view tag);  // null if there is none

  const Ptr<Spline>& GetSpline();  // gathered on first use, so ask only when the whole map is loaded
  void SetSpline(const Ptr<Spline>& value) { spline = value; }

  void SetAllWorldPositions();
  void SetLocalPositions();
  void Init();  // starts the civil traffic that a CivilPathRef on the same object lists

  void OnStart() override;
  FIELDS(SplineWindow, BASE(Behaviour), spline, Points, Loop)

 private:
  std::vector<Ptr<WayNode>> FindNodes() const;
  void StartCivilTarget(SceneObject& target, int startPoint);

  Ptr<Spline> spline;
};

}  // namespace vantor::realtimeoperations
