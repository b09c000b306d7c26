#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Draws rings on the ground around the selected unit and around the targets that its command takes.
class SelectionRings : public Behaviour {
 public:
  void OnDraw(Frame& frame) const override;
  FIELDS(SelectionRings, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
