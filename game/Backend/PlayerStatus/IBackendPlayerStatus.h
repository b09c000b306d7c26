#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/PlayerStatus/CountersResponseData.h"
#include "game/Backend/PlayerStatus/UserGetResponseData.h"

namespace vantor::backend::playerstatus {

struct OperationPointsResponseData : Object {
  int OperationPoints = 0;
  int LeagueOperationPoints = 0;
};

struct PlayerFlagResponseData : Object {
  std::string Flag;
};

struct ChangeFlagResponseData : Object {
  std::string Flag;
};

struct PlayerAdvertisingWatchedData : Object {
  bool Watched = false;
};

struct ChangeAdvertisingWatchedData : Object {
  bool Watched = false;
};

struct EducationInfoResponseData : Object {
  int EMeralds = 0;
  int ETA = 0;
  FIELDS(EducationInfoResponseData, KEY(EMeralds, "em"), KEY(ETA, "eta"))
};

struct EducationCenterRewardResponseData : Object {
  int EMeralds = 0;
  FIELDS(EducationCenterRewardResponseData, KEY(EMeralds, "em"))
};

// The player's account and counters. With useCachedData the last response is returned immediately.
class IBackendPlayerStatus : public Object {
 public:
  using Counters = std::map<player::Counter, int>;

  virtual int GetRankCount() const = 0;         // levels with an entry in the experience table
  virtual int GetParagonThreshold() const = 0;  // levels above it are shown as paragon levels
  int GetParagonLevel(int level) const { return std::max(level - GetParagonThreshold(), 0); }
  virtual void GetAccountVersion(OnSuccess<std::string> onSuccess, OnError onError) = 0;
  virtual void SaveAccountVersion(const std::string& version, OnSuccess<bool> onSuccess = {}, OnError onError = {}) = 0;
  virtual void ChangeFlag(const std::string& newFlag, OnSuccess<Ptr<ChangeFlagResponseData>> onBackendFlagChanged = {},
                          OnError onError = {}) = 0;
  virtual void GetCounters(OnSuccess<Ptr<CountersResponseData>> onSuccess, OnError onError, bool useCachedData,
                           Asking asking = Asking::Openly) = 0;
  virtual void EducationInfos(OnSuccess<Ptr<EducationInfoResponseData>> onSuccess, OnError onError) = 0;
  virtual void ClaimAdReward(OnSuccess<Ptr<EducationCenterRewardResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetPlayerRegistryCounters(int playerId, OnSuccess<Counters> onSuccess, OnError onError) = 0;
  virtual int GetExperienceRequiredForLevelUpAt(int level) const = 0;
  virtual void GetGainedCredits(OnSuccess<int> onSuccess, OnError onError, bool useCachedData, Asking asking = Asking::Openly) = 0;
  virtual void GetOperationCounters(OnSuccess<Ptr<OperationCountersResponseData>> onSuccess, OnError onError, bool useCachedData) = 0;
  virtual void GetOperationPoints(OnSuccess<Ptr<OperationPointsResponseData>> onSuccess, OnError onError, bool useCachedData) = 0;
  virtual void GetPlayer(OnSuccess<Ptr<UserGetResponseData>> onSuccess, OnError onError, bool useCachedData,
                         Asking asking = Asking::Openly) = 0;
  virtual void GetPlayerFlag(OnSuccess<Ptr<PlayerFlagResponseData>> onSuccess, OnError onError) = 0;
  virtual void WasAdvertisingWasWatched(OnSuccess<Ptr<PlayerAdvertisingWatchedData>> onSuccess, OnError onError) = 0;
  virtual void ChangeAdvertisingWatched(bool watched, OnSuccess<Ptr<ChangeAdvertisingWatchedData>> onSuccess = {},
                                        OnError onError = {}) = 0;
  virtual int GetTotalExperienceRequiredForLevel(int level) const = 0;
  virtual void CloneUser(OnSuccess<std::string> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::playerstatus
