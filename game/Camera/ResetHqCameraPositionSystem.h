#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::camera {

// Moves the HQ's camera back to where the scene places it, for example when a visit begins or ends.
class ResetHqCameraPositionSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnReset();
};

}  // namespace vantor::camera
