#pragma once
#include "engine/Scene/World.h"

namespace vantor::shell {

// Lets its object, with all below it, survive when another main scene is loaded.
class DontDestroyOnLoadBehaviour : public Behaviour {
 public:
  void OnWake() override { World::Survive(&GetObject()); }
  FIELDS(DontDestroyOnLoadBehaviour, BASE(Behaviour))
};

}  // namespace vantor::shell
