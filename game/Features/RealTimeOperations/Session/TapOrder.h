#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// Carries out the order that waits for its target, once the player has tapped one.
class TapOrder {
 public:
  static bool GiveToUnit(const Ptr<VantorGameObject>& target);         // false if the selected unit has no order for it
  static void OfferToHelicopter(const Ptr<VantorGameObject>& target);  // which takes it, or stops waiting
};

}  // namespace vantor::realtimeoperations
