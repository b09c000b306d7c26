#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::ui {

// What a behaviour is set to work on, or else the one on its own object; none when there is none.
template <class T>
Ptr<T> TargetOrOwn(const Ref<T>& target, const Behaviour& behaviour) {
  return target ? target.Lock() : behaviour.GetObject().Get<T>();
}

}  // namespace vantor::ui
