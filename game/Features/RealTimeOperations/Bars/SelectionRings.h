#pragma once
#include "engine/Graphics/Visible.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Draws rings on the ground around the selected unit and around the targets that its command takes.
class SelectionRings : public Behaviour, public Visible {
 public:
  void Show(Frame& frame) const override;
  FIELDS(SelectionRings, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
