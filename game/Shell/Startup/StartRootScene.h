#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Marks an object that only helps while a scene is edited: it is gone as soon as the scene runs.
class StartRootScene : public Behaviour {
 public:
  void OnWake() override { GetObject().Destroy(); }
  FIELDS(StartRootScene, BASE(Behaviour))
};

}  // namespace vantor::shell
