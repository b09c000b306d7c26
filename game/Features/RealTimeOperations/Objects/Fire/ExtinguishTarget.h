#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Marks a point of a burnable that hoses and cannons aim at.
struct ExtinguishTarget : Behaviour {
  FIELDS(ExtinguishTarget, BASE(Behaviour))
};

}  // namespace vantor::realtimeoperations
