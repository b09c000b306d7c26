#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::realtimeoperations {

// A line that runs straight from its object to whatever a vehicle hauls in. It is hidden while it is stowed.
class Cable : public Behaviour {
 public:
  Ref<SceneObject> Line;  // one metre long, along its z axis
  Ref<SceneObject> End;   // a hook or a lifebuoy

  void StretchTo(glm::vec3 point, float share = 1);  // share is the fraction paid out
  void Stow();

  FIELDS(Cable, BASE(Behaviour), Line, End)
};

}  // namespace vantor::realtimeoperations
