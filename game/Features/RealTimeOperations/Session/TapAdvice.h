#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// Tells the player why nothing comes of a tap. In the tutorial the chief has just said what to do, and goes on saying it.
class TapAdvice {
 public:
  static void Give(const Ptr<VantorGameObject>& tapped);
  static bool LacksOrder(const Ptr<VantorGameObject>& tapped);  // whether only the order for the selected unit is missing
  static bool StopAskingForOrder();                             // false if it hasn't asked
  static void Dismiss();                                        // whoever has given an order needs it no more
};

}  // namespace vantor::realtimeoperations
