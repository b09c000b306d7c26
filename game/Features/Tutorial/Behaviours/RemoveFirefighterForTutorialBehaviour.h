#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::tutorial {

// Leaves its fire engine with one firefighter, so that the lesson has a single person to point at.
class RemoveFirefighterForTutorialBehaviour : public Behaviour {
 public:
  void OnUpdate() override;
  FIELDS(RemoveFirefighterForTutorialBehaviour, BASE(Behaviour))
};

}  // namespace vantor::tutorial
