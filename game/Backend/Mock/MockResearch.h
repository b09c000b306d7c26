#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Research/IBackendResearch.h"

namespace vantor::backend::mock {

// Research improves a vehicle together with its crew. Only one can run at a time.
class MockResearch : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;
  void FinishTimers() override;

 private:
  research::UpgradeResponseData Upgrade(const MockRequest& request);
  research::UpgradeResponseData FinishUpgrade(const MockRequest& request);
  void Finish(MockUpgrade& upgrade);
};

}  // namespace vantor::backend::mock
