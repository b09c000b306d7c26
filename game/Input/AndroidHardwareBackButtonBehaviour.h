#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::input {

// The back key presses the uppermost window's button called "Close". Without a window it asks whether to quit.
class AndroidHardwareBackButtonBehaviour : public Behaviour {
 public:
  void OnUpdate() override;
  FIELDS(AndroidHardwareBackButtonBehaviour, BASE(Behaviour))
};

}  // namespace vantor::input
