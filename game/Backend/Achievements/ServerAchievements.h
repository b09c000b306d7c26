#pragma once
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::achievements {

class ServerAchievements : public ServerService<IBackendAchievements> {
 public:
  using ServerService::ServerService;

  int GetTotalAchievementPoints() const override { return totalAchievementPoints; }
  void ClaimReward(const std::string& achievementId, OnSuccess<> onSuccess, OnError onError) override;
  void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) override;
  void GetAchievementPoints(OnSuccess<int> onSuccess, OnError onError, bool useCachedData) override;

 private:
  Ptr<FindAllResponseData> CreateAchievements(std::vector<AchievementRegistryData> levels);

  int totalAchievementPoints = 0;
};

}  // namespace vantor::backend::achievements
