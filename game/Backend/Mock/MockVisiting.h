#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Visiting/IBackendVisiting.h"

namespace vantor::backend::mock {

// The headquarters of other players.
class MockVisiting : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;

 private:
  visiting::HqVisitResponseData Visit(const MockRequest& request);
  std::vector<constructions::HQItemData> GetItems(int hqLevel) const;
};

}  // namespace vantor::backend::mock
