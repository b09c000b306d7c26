#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// A part of a game object that is no behaviour of its own.
class ComponentBase : public Object {
 public:
  explicit ComponentBase(Ref<VantorGameObject> owner) : owner(std::move(owner)) {}

 protected:
  Ref<VantorGameObject> owner;
};

}  // namespace vantor::realtimeoperations
