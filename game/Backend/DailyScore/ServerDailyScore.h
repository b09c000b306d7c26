#pragma once
#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::dailyscore {

class ServerDailyScore : public ServerService<IBackendDailyScore> {
 public:
  using ServerService::ServerService;

  void GetDailyScoreTable(OnSuccess<Ptr<DailyScoreData>> onSuccess, OnError onError) override;
  void ClaimDailyReward(int day, OnSuccess<> onSuccess, OnError onError) override { ClaimDailyRewards({day}, onSuccess, onError); }
  void ClaimDailyRewards(const std::vector<int>& days, OnSuccess<> onSuccess, OnError onError) override;
};

}  // namespace vantor::backend::dailyscore
