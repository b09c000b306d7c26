#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::camera {

// Puts the HQ's camera back to its overview, for example when another player's HQ is visited.
class ResetHqCameraPositionSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnReset();
};

}  // namespace vantor::camera
