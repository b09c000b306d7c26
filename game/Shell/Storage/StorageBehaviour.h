#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shell {

// Saves the preferences whenever they have changed, and tells the player when files were damaged or can't be written.
class StorageBehaviour : public Behaviour {
 public:
  void OnLateUpdate() override;
  FIELDS(StorageBehaviour, BASE(Behaviour))

 private:
  bool hasWarned = false;
  double nextAttemptAt = 0;  // after a failure
};

}  // namespace vantor::shell
