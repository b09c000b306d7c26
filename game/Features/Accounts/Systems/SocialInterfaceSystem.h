#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::accounts {

// Reports the player's identity on the device's social platform to the game.
class SocialInterfaceSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnAuthenticated(bool isAuthenticated);
};

}  // namespace vantor::accounts
