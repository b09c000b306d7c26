#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Destroys the remains of the last run, as listed in its scene, and starts the game again.
class RestartLogic : public Behaviour {
 public:
  std::vector<std::string> ObjectNames;

  void OnLevelLoaded(const std::string& scene) override;
  void OnUpdate() override;
  FIELDS(RestartLogic, BASE(Behaviour), ObjectNames)

 private:
  Ref<SceneObject> blankScreen;  // covers the screen until the first scene has loaded
  float pastTime = 0;
};

}  // namespace vantor::shell
