#pragma once
#include "game/Backend/Mock/MockService.h"
#include "game/Backend/Visiting/IBackendVisiting.h"

namespace vantor::backend::mock {

struct NeighbourData;

// The headquarters and profiles of all players, the player's own included.
class MockVisiting : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;

 private:
  visiting::HqVisitResponseData Visit(const MockRequest& request);
  visiting::HqVisitPlayerData DescribeOwnPlayer() const;
  visiting::HqVisitPlayerData Describe(const NeighbourData& neighbour) const;
  std::vector<constructions::HQItemData> GetItems(int hqLevel) const;
};

}  // namespace vantor::backend::mock
