#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A placeholder's tag names the quality level from which it becomes an effect; one without such a tag always does.
class FireParticleActivation {
 public:
  static bool NeedsActivation(const SceneObject& placeholder);
};

}  // namespace vantor::realtimeoperations
