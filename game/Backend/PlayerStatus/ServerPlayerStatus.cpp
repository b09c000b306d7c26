#include "game/Backend/PlayerStatus/ServerPlayerStatus.h"

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"

namespace vantor::backend::playerstatus {

void ServerPlayerStatus::GetAccountVersion(OnSuccess<std::string> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault("account_version", onSuccess, onError);
}

void ServerPlayerStatus::SaveAccountVersion(const std::string& version, OnSuccess<bool> onSuccess, OnError onError) {
  backend->UserRegistry->Put("account_version", version, [=](bool) { onSuccess(true); }, onError);
}

void ServerPlayerStatus::ChangeFlag(const std::string& newFlag, OnSuccess<Ptr<ChangeFlagResponseData>> onBackendFlagChanged,
                                    OnError onError) {
  backend->UserRegistry->Put(
      "flag", newFlag,
      [=](bool) {
        auto response = New<ChangeFlagResponseData>();
        response->Flag = newFlag;
        onBackendFlagChanged(response);
      },
      onError);
}

void ServerPlayerStatus::GetPlayerFlag(OnSuccess<Ptr<PlayerFlagResponseData>> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault<std::string>(
      "flag",
      [=](const std::string& flag) {
        auto response = New<PlayerFlagResponseData>();
        response->Flag = flag;
        onSuccess(response);
      },
      onError);
}

void ServerPlayerStatus::WasAdvertisingWasWatched(OnSuccess<Ptr<PlayerAdvertisingWatchedData>> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault<bool>(
      "advertising",
      [=](bool watched) {
        auto response = New<PlayerAdvertisingWatchedData>();
        response->Watched = watched;
        onSuccess(response);
      },
      onError);
}

void ServerPlayerStatus::ChangeAdvertisingWatched(bool watched, OnSuccess<Ptr<ChangeAdvertisingWatchedData>> onSuccess, OnError onError) {
  backend->UserRegistry->Put(
      "advertising", watched,
      [=](bool) {
        auto response = New<ChangeAdvertisingWatchedData>();
        response->Watched = watched;
        onSuccess(response);
      },
      onError);
}

void ServerPlayerStatus::EducationInfos(OnSuccess<Ptr<EducationInfoResponseData>> onSuccess, OnError onError) {
  backend->Read("user/ad_next", {}, onSuccess, onError);
}

void ServerPlayerStatus::ClaimAdReward(OnSuccess<Ptr<EducationCenterRewardResponseData>> onSuccess, OnError onError) {
  backend->Change("user/ad_claim", {}, onSuccess, onError);
}

void ServerPlayerStatus::CloneUser(OnSuccess<std::string> onSuccess, OnError onError) {
  backend->Change("user/dolly", {}, onSuccess, onError);
}

void ServerPlayerStatus::GetPlayer(OnSuccess<Ptr<UserGetResponseData>> onSuccess, OnError onError, bool useCachedData, Asking asking) {
  if (useCachedData && userData) return AnswerWithRanks(userData, onSuccess);
  backend->ReadVital<Ptr<UserGetResponseData>>(
      "user/get", {},
      [=, this](const Ptr<UserGetResponseData>& player) {
        userData = player;
        backend->PlayerId = player->Id;
        AnswerWithRanks(player, onSuccess);
      },
      onError, asking);
}

// Without the experience table every player would seem to be at the highest level, so early callers wait for it.
void ServerPlayerStatus::AnswerWithRanks(const Ptr<UserGetResponseData>& player, OnSuccess<Ptr<UserGetResponseData>> onSuccess) {
  auto answer = [=, this] {
    player->RankCount = GetRankCount();
    onSuccess(player);
  };
  if (!ranks.empty()) return answer();
  waitingForRanks.push_back(std::move(answer));
  if (waitingForRanks.size() > 1) return;
  backend->GameRegistry->GetOrDefault<std::vector<int>>(
      "ranks",
      [this](const std::vector<int>& table) {
        ranks = table;
        for (const auto& waiting : std::exchange(waitingForRanks, {})) waiting();
      },
      [this](const Ptr<ErrorResponseData>& error) {
        waitingForRanks.clear();
        backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_GET_REGISTRY);
      });
}

int ServerPlayerStatus::GetExperienceRequiredForLevelUpAt(int level) const {
  if (ranks.empty()) Console::Error("ServerPlayerStatus.GetExperienceRequiredForLevelUpAt: this.ranks == null");
  if (ranks.empty() || level < 1) return 0;
  return ranks[std::min(level, GetRankCount()) - 1];
}

int ServerPlayerStatus::GetTotalExperienceRequiredForLevel(int level) const {
  int total = 0;
  for (int i = 1; i < level; ++i) total += GetExperienceRequiredForLevelUpAt(i);
  return total;
}

void ServerPlayerStatus::GetCounters(OnSuccess<Ptr<CountersResponseData>> onSuccess, OnError onError, bool useCachedData, Asking asking) {
  if (useCachedData && countersData) return onSuccess(countersData);
  backend->Read<Ptr<CountersResponseData>>(
      "user/counters", {},
      [=, this](const Ptr<CountersResponseData>& counters) {
        countersData = counters;
        onSuccess(counters);
      },
      onError, asking);
}

void ServerPlayerStatus::GetGainedCredits(OnSuccess<int> onSuccess, OnError onError, bool useCachedData, Asking asking) {
  GetCounters([=](const Ptr<CountersResponseData>& counters) { onSuccess(counters->CreditsGained); }, onError, useCachedData, asking);
}

void ServerPlayerStatus::GetOperationPoints(OnSuccess<Ptr<OperationPointsResponseData>> onSuccess, OnError onError, bool useCachedData) {
  GetCounters(
      [=](const Ptr<CountersResponseData>& counters) {
        auto response = New<OperationPointsResponseData>();
        response->OperationPoints = counters->OperationPoints;
        response->LeagueOperationPoints = counters->LeagueOp;
        onSuccess(response);
      },
      onError, useCachedData, Asking::Openly);
}

void ServerPlayerStatus::GetOperationCounters(OnSuccess<Ptr<OperationCountersResponseData>> onSuccess, OnError onError,
                                              bool useCachedData) {
  GetCounters(
      [=, this](const Ptr<CountersResponseData>& counters) {
        const auto response = counters->GetOperationCountersResponseData();
        backend->UserRegistry->GetOrDefault<Counters>(
            "counters",
            [=, this](const Counters& playerCounters) {
              AddPlayerCounters(response, playerCounters);
              onSuccess(response);
            },
            onError);
      },
      onError, useCachedData, Asking::Openly);
}

// Counters that the server keeps itself are never taken from the client.
void ServerPlayerStatus::AddPlayerCounters(const Ptr<OperationCountersResponseData>& response, const Counters& playerCounters) const {
  for (const auto& [counter, value] : playerCounters) {
    if (player::IsBackendCounter(counter))
      Console::Warn("Server | Counter with key '" + ToName(counter) + "' from player registry is a backend counter");
    else if (!response->OperationCounters.emplace(counter, value).second)
      Console::Error("Server | Counter with key '" + ToName(counter) + "' from player registry is already existing");
  }
}

void ServerPlayerStatus::GetPlayerRegistryCounters(int playerId, OnSuccess<Counters> onSuccess, OnError onError) {
  backend->GetPlayerRegistry(playerId)->GetOrDefault("counters", onSuccess, onError);
}

}  // namespace vantor::backend::playerstatus
