#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Research/IBackendResearch.h"

namespace vantor::backend::mock {

// Research makes a vehicle better together with its crew. One runs at a time.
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
