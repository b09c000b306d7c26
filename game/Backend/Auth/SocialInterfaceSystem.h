#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::backend::auth {

// Tells the game who its player is on the device's social platform.
class SocialInterfaceSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnAuthenticated(bool isAuthenticated);
};

}  // namespace vantor::backend::auth
