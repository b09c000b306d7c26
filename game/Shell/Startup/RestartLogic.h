#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Destroys the remains of the last run, as listed in its scene, and starts the game again behind the loading screen.
class RestartLogic : public Behaviour {
 public:
  std::vector<std::string> ObjectNames;

  void OnLevelLoaded(const std::string& scene) override;
  void OnUpdate() override;
  FIELDS(RestartLogic, BASE(Behaviour), ObjectNames)

 private:
  float pastTime = 0;
};

}  // namespace vantor::shell
