#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"

namespace vantor::backend::mock {

// Crates with credits: one at the player's HQ and one at the HQ being visited. Some cost emeralds to open.
class MockSupplyCrate : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;
  void Reset() override;

 private:
  supplycrate::SupplyCrateResponseData GetCrates(const MockRequest& request);
  bool Open(const MockRequest& request);
  void Fill(MockSupplyCrateData& crate, int secondsUntilItComes);
};

}  // namespace vantor::backend::mock
