#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// A part of a game object that is not a behaviour itself.
class ComponentBase : public Object {
 public:
  explicit ComponentBase(Ref<VantorGameObject> owner) : owner(std::move(owner)) {}

 protected:
  Ref<VantorGameObject> owner;
};

}  // namespace vantor::realtimeoperations
