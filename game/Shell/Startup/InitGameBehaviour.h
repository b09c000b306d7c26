#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Starts the game once the root scene has loaded, and continues to the HQ.
class InitGameBehaviour : public Behaviour {
 public:
  void OnStart() override;
  int GetExecutionOrder() const override { return 100; }
  FIELDS(InitGameBehaviour, BASE(Behaviour))
};

}  // namespace vantor::shell
