#pragma once
#include "game/Features/Shop/Systems/ShopSystem.h"

namespace vantor::shop {

// Reminds the player of the research centre once it can be paid for.
class ResearchReminder : public core::SubSystem<ShopSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;
  bool IsAffordable() const;

 private:
  void OnPlayerBalanceUpdated();

  bool wasAnnounced = false;
};

}  // namespace vantor::shop
