#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::input {

// The back key asks whether to quit, unless a window is open.
class AndroidHardwareBackButtonBehaviour : public Behaviour {
 public:
  void OnUpdate() override;
  FIELDS(AndroidHardwareBackButtonBehaviour, BASE(Behaviour))
};

}  // namespace vantor::input
