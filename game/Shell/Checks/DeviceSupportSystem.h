#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::shell {

// Aborts the start-up on devices that cannot run the game.
class DeviceSupportSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(DeviceSupportSystem, BASE(GameSystem))

 private:
  void OnCheckDevice();
};

}  // namespace vantor::shell
