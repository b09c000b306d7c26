#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::harbor {

// Marks the place of the old harbor in the HQ's scene.
class HarborTarget : public Behaviour {
 public:
  FIELDS(HarborTarget, BASE(Behaviour))
};

}  // namespace vantor::harbor
