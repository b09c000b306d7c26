/*
 * Sells credits packages and boosters and takes plain payments in emeralds and REP; Buy picks one
 * of the two purchase methods by what the requested identifier matches.
 */
#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Shop/IBackendShop.h"

namespace vantor::backend::mock {

// Purchases with emeralds.
class MockShop : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;

 private:
  Ptr<Object> Buy(const MockRequest& request);
  Ptr<Object> BuyCredits(const shop::CreditsPackageData& package, int shownPrice);
  Ptr<Object> BuyBooster(const shop::BoosterPackageData& booster);
  bool Spend(const MockRequest& request);
};

}  // namespace vantor::backend::mock
