#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// The ground around something that has caught fire: lit by the flames while they burn, and blackened for good.
class ScorchMark : public Behaviour {
 public:
  float Soot = 0, Firelight = 0;  // from 0 to 1

  void OnDraw(Frame& frame) const override;

  FIELDS(ScorchMark, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
