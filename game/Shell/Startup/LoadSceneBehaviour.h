#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// On start, loads another scene or opens a window: through the managers if they exist, otherwise directly.
class LoadSceneBehaviour : public Behaviour {
 public:
  std::string SceneName;
  bool LoadAdditive = false;  // if set, the name is a window's

  void OnStart() override;
  FIELDS(LoadSceneBehaviour, BASE(Behaviour), SceneName, LoadAdditive)
};

}  // namespace vantor::shell
