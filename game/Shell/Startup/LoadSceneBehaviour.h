#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Leads on to another scene when it starts, or opens a window: through the managers, or plainly while there are none.
class LoadSceneBehaviour : public Behaviour {
 public:
  std::string SceneName;
  bool LoadAdditive = false;  // the name is a window's

  void OnStart() override;
  FIELDS(LoadSceneBehaviour, BASE(Behaviour), SceneName, LoadAdditive)
};

}  // namespace vantor::shell
