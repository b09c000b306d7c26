#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::operations {

// Stops the bound animations of a screen element for good.
class DestroyAnimatorRelatedComponents : public Behaviour {
 public:
  void TriggerDestruction();
  FIELDS(DestroyAnimatorRelatedComponents, BASE(Behaviour), TriggerDestruction)
};

}  // namespace vantor::operations
