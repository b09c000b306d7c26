#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

// What keeps a unit from carrying out an order, from what the player can change at once to what he can't. Each has a text that says so, but
// for `Unsuitable`: the order isn't meant for such a target, and its own text tells for which it is.
ENUM(Obstacle, None, Fire, Onlookers, NoWay, Rubble, Water, Height, Sunken, Occupied, Untreated, ExtinguisherOnly, NoHydrant, InjuredAtStop,
     NoStop, HandsFull, Taken, Unsuitable)

// A text key. `needs` is the order's own text.
inline std::string GetText(Obstacle obstacle, const std::string& needs) {
  return obstacle == Obstacle::Unsuitable ? needs : "Order.Obstacle." + ToName(obstacle);
}

}  // namespace vantor::realtimeoperations
