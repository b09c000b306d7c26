#pragma once
#include "engine/Core/FieldsInSource.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class FollowSpline;
class SplineWindow;

// Walks a passer-by along a spline again and again. At the end it waits until the camera looks away, then starts over.
class WalkingCivilists : public Behaviour {
 public:
  Ref<SplineWindow> civilSpline;

  void ArrivedAtLastPoint() { arrived = true; }

  void OnStart() override;
  void OnLateUpdate() override;

 private:
  void FindAnySpline();
  void StartWalking();

  Ref<FollowSpline> followSpline;
  bool arrived = false;

  FIELDS_IN_SOURCE(WalkingCivilists)
};

}  // namespace vantor::realtimeoperations
