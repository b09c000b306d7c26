#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// What lies under the player's finger.
class TapTarget {
 public:
  static Ptr<VantorGameObject> Find(glm::vec2 screenPoint);  // what a tap there means, or null
};

}  // namespace vantor::realtimeoperations
