#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::locking {
struct LockedByRescueTeamsComponent;
}
namespace vantor::operations {
struct OperationReward;
struct RealTimeEventStartedData;
}  // namespace vantor::operations

namespace vantor::realtimeoperations {

class LoadingScreenStartEventContext;
class RealTimeContext;

// Shows an event's briefing, when it is selected on the map and while its operation loads, and changes between the HQ and the operation.
class BriefingPresenter : public GameContext {
 public:
  explicit BriefingPresenter(RealTimeContext* screen);
  ~BriefingPresenter() override;

 protected:
  void SetEventListeners() override;

 private:
  using Briefing = LoadingScreenStartEventContext;

  void OnOperationSelected(int operationEntityId);
  void OnOperationPreStart(int operationEntityId);
  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& data);
  void OnOperationFinished();
  void OnPlayerBalanceUpdated(int playerEntityId);

  Ptr<Briefing> CreateBriefing(int operationEntityId) const;
  void SetRewards(Briefing& briefing, const operations::OperationReward& reward) const;
  void SetRequiredUnits(Briefing& briefing, const locking::LockedByRescueTeamsComponent& requirements) const;

  Ref<RealTimeContext> screen;
};

}  // namespace vantor::realtimeoperations
