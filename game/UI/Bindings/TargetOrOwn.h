#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::ui {

// The behaviour's configured target, or else the one on its own object; null if there is neither.
template <class T>
Ptr<T> TargetOrOwn(const Ref<T>& target, const Behaviour& behaviour) {
  return target ? target.Lock() : behaviour.GetObject().Get<T>();
}

}  // namespace vantor::ui
