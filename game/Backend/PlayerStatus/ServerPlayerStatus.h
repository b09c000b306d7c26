#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"

namespace vantor::backend::playerstatus {

class ServerPlayerStatus : public ServerService<IBackendPlayerStatus> {
 public:
  using ServerService::ServerService;

  int GetRankCount() const override { return static_cast<int>(ranks.size()); }
  int GetParagonThreshold() const override { return 60; }
  void GetAccountVersion(OnSuccess<std::string> onSuccess, OnError onError) override;
  void SaveAccountVersion(const std::string& version, OnSuccess<bool> onSuccess, OnError onError) override;
  void ChangeFlag(const std::string& newFlag, OnSuccess<Ptr<ChangeFlagResponseData>> onBackendFlagChanged, OnError onError) override;
  void GetCounters(OnSuccess<Ptr<CountersResponseData>> onSuccess, OnError onError, bool useCachedData, Asking asking) override;
  void EducationInfos(OnSuccess<Ptr<EducationInfoResponseData>> onSuccess, OnError onError) override;
  void ClaimAdReward(OnSuccess<Ptr<EducationCenterRewardResponseData>> onSuccess, OnError onError) override;
  void GetPlayerRegistryCounters(int playerId, OnSuccess<Counters> onSuccess, OnError onError) override;
  int GetExperienceRequiredForLevelUpAt(int level) const override;
  void GetGainedCredits(OnSuccess<int> onSuccess, OnError onError, bool useCachedData, Asking asking) override;
  void GetOperationCounters(OnSuccess<Ptr<OperationCountersResponseData>> onSuccess, OnError onError, bool useCachedData) override;
  void GetOperationPoints(OnSuccess<Ptr<OperationPointsResponseData>> onSuccess, OnError onError, bool useCachedData) override;
  void GetPlayer(OnSuccess<Ptr<UserGetResponseData>> onSuccess, OnError onError, bool useCachedData, Asking asking) override;
  void GetPlayerFlag(OnSuccess<Ptr<PlayerFlagResponseData>> onSuccess, OnError onError) override;
  void WasAdvertisingWasWatched(OnSuccess<Ptr<PlayerAdvertisingWatchedData>> onSuccess, OnError onError) override;
  void ChangeAdvertisingWatched(bool watched, OnSuccess<Ptr<ChangeAdvertisingWatchedData>> onSuccess, OnError onError) override;
  int GetTotalExperienceRequiredForLevel(int level) const override;
  void CloneUser(OnSuccess<std::string> onSuccess, OnError onError) override;

 private:
  void AnswerWithRanks(const Ptr<UserGetResponseData>& player, OnSuccess<Ptr<UserGetResponseData>> onSuccess);
  void AddPlayerCounters(const Ptr<OperationCountersResponseData>& response, const Counters& playerCounters) const;

  std::vector<int> ranks;                              // entry i: the experience from level i + 1 to level i + 2
  std::vector<std::function<void()>> waitingForRanks;  // responses waiting for the table
  Ptr<UserGetResponseData> userData;
  Ptr<CountersResponseData> countersData;
};

}  // namespace vantor::backend::playerstatus
