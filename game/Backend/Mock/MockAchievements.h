#pragma once
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// Rewards for what the player has reached, level by level.
class MockAchievements : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;

 private:
  std::vector<achievements::UserAchievementResponseData> GetClaimed(const MockRequest& request);
  bool Claim(const MockRequest& request);
  int GetReached(const std::string& condition) const;
};

}  // namespace vantor::backend::mock
