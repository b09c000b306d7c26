#pragma once
#include "game/Features/Operations/Data/OperationData.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::realtimeoperations {
class OperationBase;
}

namespace vantor::operations {

// The outcome and the rewards of a played operation, with the choice to retry it or to return to the HQ.
class OperationResultWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "OperationResult";

  Ref<realtimeoperations::OperationBase> operation;
  int OperationEntityId = 0;
  std::string OperationId;  // the key of its title
  MissionOutcome Outcome = MissionOutcome::Defeat;
  std::string Reason;  // of a defeat
  int Credits = 0, TYP = 0, Experience = 0, OperationPoints = 0, Score = 0;
  Collection<std::string> SuccessfulTargetStates, FailedTargetStates;

  bool IsOperationFail() const { return Outcome == MissionOutcome::Defeat; }
  bool IsOperationSuccess() const { return !IsOperationFail(); }

  void OnRetry();
  void OnReturnToBase();
  FIELDS(OperationResultWindowContext, BASE(GameWindowContext), OperationId, Outcome, Reason, Credits, TYP, Experience, OperationPoints,
         Score, SuccessfulTargetStates, FailedTargetStates, OnRetry, OnReturnToBase)
};

}  // namespace vantor::operations
