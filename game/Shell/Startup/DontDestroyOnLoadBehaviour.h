#pragma once
#include "engine/Scene/World.h"

namespace vantor::shell {

// Keeps its object and its descendants alive when another main scene is loaded.
class DontDestroyOnLoadBehaviour : public Behaviour {
 public:
  void OnWake() override { World::KeepAlive(&GetObject()); }
  FIELDS(DontDestroyOnLoadBehaviour, BASE(Behaviour))
};

}  // namespace vantor::shell
