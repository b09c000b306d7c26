#pragma once
#include "engine/Scene/Behaviour.h"
#include "engine/Storage/Device.h"

namespace vantor::shell {

// Says whether the screen may go dark while nobody touches it.
class ScreenTimeoutSetter : public Behaviour {
 public:
  bool NeverSleep = false;
  void OnWake() override { Device::StaysAwake = NeverSleep; }
  FIELDS(ScreenTimeoutSetter, BASE(Behaviour), NeverSleep)
};

}  // namespace vantor::shell
