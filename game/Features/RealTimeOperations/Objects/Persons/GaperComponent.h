#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Marks a gaper.
struct GaperComponent : Behaviour {
  Ref<SceneObject> PolicePosition;  // where the officer with the megaphone stands; optional
  FIELDS(GaperComponent, BASE(Behaviour), PolicePosition)
};

}  // namespace vantor::realtimeoperations
