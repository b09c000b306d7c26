#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Starts the idle animation at a random point, so that identical objects don't move in step.
class IdleAnimationOffsetBehaviour : public Behaviour {
 public:
  void OnStart() override;
  FIELDS(IdleAnimationOffsetBehaviour, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
