#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// Tells the player why nothing comes of a tap. In the tutorial the chief has just said what to do, and goes on saying it.
class TapAdvice {
 public:
  static void Give(const Ptr<VantorGameObject>& tapped);
  static void Dismiss();  // whoever has given an order needs it no more

  static constexpr std::string_view ChooseOrder = "Order.Needs.Order";
  static bool LacksOrder(const Ptr<VantorGameObject>& tapped);  // whether that is all that the selected unit needs
};

}  // namespace vantor::realtimeoperations
