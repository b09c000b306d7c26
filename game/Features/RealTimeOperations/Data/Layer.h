#pragma once
#include "engine/Core/Core.h"
#include "engine/Scene/Layers.h"

namespace vantor::realtimeoperations {

// The physics layers of an operation's objects. The engine numbers layers by name, so the enumerators' values mean nothing.
ENUM(Layer, Selectable, Building, Car, Squad, Vegetation)

inline int LayerNumber(Layer layer) { return Layers::Get(ToName(layer)); }

inline uint32_t LayerMask(std::initializer_list<Layer> layers) {
  uint32_t mask = 0;
  for (const auto layer : layers) mask |= 1u << LayerNumber(layer);
  return mask;
}

}  // namespace vantor::realtimeoperations
