#pragma once
#include "engine/Scene/Behaviour.h"
#include "engine/Scene/Routine.h"

namespace vantor::shell {

// Starts the game once the root scene has loaded, and continues to the HQ.
class InitGameBehaviour : public Behaviour {
 public:
  // For a device that has just woken up and needs a moment to find its network: the next start gives it some seconds to reach this address,
  // instead of saying at once that it is offline. It survives the restart on purpose.
  static inline std::string AwaitedServer;

  void OnStart() override;
  int GetExecutionOrder() const override { return 100; }
  FIELDS(InitGameBehaviour, BASE(Behaviour))

 private:
  Routine StartOnceOnline(std::string server);
};

}  // namespace vantor::shell
