#pragma once
#include "game/Features/Shop/Systems/ShopSystem.h"

namespace vantor::shop {

// Reminds the player of the research centre once it can be paid for, while nothing covers the HQ.
class ResearchReminder : public core::SubSystem<ShopSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnPlayerBalanceUpdated(int playerEntityId);
  void SetAtHome(bool isPlayerAtHome);
  void OnReturn() { SetAtHome(true); }
  void OnLeave() { SetAtHome(false); }
  void Show();
  void Dismiss();

  bool isDue = false;
  bool isAtHome = true;  // neither in an operation nor on a visit
};

}  // namespace vantor::shop
