#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::input {

// The back key leaves what the player opened last: a window, the ring menu, a fold-out panel, a street mode or a visit. With nothing to
// leave, it asks whether to quit.
class AndroidHardwareBackButtonBehaviour : public Behaviour {
 public:
  void OnUpdate() override;
  FIELDS(AndroidHardwareBackButtonBehaviour, BASE(Behaviour))
};

}  // namespace vantor::input
