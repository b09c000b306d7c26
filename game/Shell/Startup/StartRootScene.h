#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Marks an editing aid, which is destroyed as soon as the scene runs.
class StartRootScene : public Behaviour {
 public:
  void OnWake() override { GetObject().Destroy(); }
  FIELDS(StartRootScene, BASE(Behaviour))
};

}  // namespace vantor::shell
