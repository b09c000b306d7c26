#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Clears away what is left of the last run, which its scene names, and begins anew.
class RestartLogic : public Behaviour {
 public:
  std::vector<std::string> ObjectNames;

  void OnLevelLoaded(const std::string& scene) override;
  void OnUpdate() override;
  FIELDS(RestartLogic, BASE(Behaviour), ObjectNames)

 private:
  Ref<SceneObject> blankScreen;  // hides all this until the first scene stands
  float pastTime = 0;
};

}  // namespace vantor::shell
