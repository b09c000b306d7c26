#pragma once
#include "engine/Scene/Routine.h"
#include "game/Shell/GameContext.h"

namespace vantor::leaderboards {
struct PlayerLeagueInitializedData;
}
namespace vantor::operations {
struct OperationData;
struct OperationShowResultData;
struct RealTimeEventStartedData;
}  // namespace vantor::operations

namespace vantor::realtimeoperations {

class LoadingScreenFinishEventContext;
class RealTimeContext;

// Turns an operation's result into the debriefing, shows it, and leads back to the HQ.
class OperationResultPresenter : public GameContext {
 public:
  explicit OperationResultPresenter(RealTimeContext* screen);
  ~OperationResultPresenter() override;

  Routine ShowResult(Ptr<operations::OperationShowResultData> result, Ptr<operations::RealTimeEventStartedData> start);
  int GetLeagueBonusReward(const std::string& rewardType) const;

 protected:
  void SetEventListeners() override;

 private:
  using Debriefing = LoadingScreenFinishEventContext;
  using Result = operations::OperationShowResultData;

  void OnPlayerLeagueInitialized(const Ptr<leaderboards::PlayerLeagueInitializedData>& data);
  Ptr<Debriefing> CreateDebriefing(const Result& result, const operations::RealTimeEventStartedData& start,
                                   const operations::OperationData& operation) const;
  static void ExplainDefeat(Debriefing& debriefing);
  void SetPlayerTotals(Debriefing& debriefing, const Result& result, int playerEntityId) const;
  void SetVictoryRewards(Debriefing& debriefing, const Result& result, int operationEntityId) const;
  void AddUnits(Debriefing& debriefing) const;
  void StoreProgress(const Result& result, operations::OperationData& operation);

  Ref<RealTimeContext> screen;
  Ptr<leaderboards::PlayerLeagueInitializedData> league;  // null until it has arrived
};

}  // namespace vantor::realtimeoperations
