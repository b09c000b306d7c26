/*
 * Carries the result of an operation over to the loading screen and confirms it, either to return
 * to base or to play again. Both ways run through OnReturnToBase; OnRetry wraps it with a block on
 * loading and a new start request.
 */
#include "game/Features/Operations/Results/OperationResultWindowContext.h"

#include "game/Camera/CameraUtils.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::operations {

using realtimeoperations::LoadingScreenFinishEventContext;

// Appends to the list, so the order of the calls is the order on screen: completed objectives
// first, then failed ones.
static void AddTargetStates(LoadingScreenFinishEventContext& debriefing, const Collection<std::string>& states, bool isCompleted) {
  for (const auto& state : states) {
    auto line = New<realtimeoperations::LoadingScreenFinishEventObjectiveContext>();
    line->Objective = state;
    line->Completed = isCompleted;
    debriefing.Objectives.Add(line);
  }
}

void OperationResultWindowContext::OnReturnToBase() {
  const auto debriefing = New<LoadingScreenFinishEventContext>();
  debriefing->EventId = OperationId;
  debriefing->EventDescriptionId = LoadingScreenFinishEventContext::GetDescriptionKey(OperationId);
  debriefing->RewardCredits = Credits;
  debriefing->RewardExperience = Experience;
  debriefing->RewardOperationPoints = OperationPoints;
  debriefing->Victorious = IsOperationSuccess();
  AddTargetStates(*debriefing, SuccessfulTargetStates, true);
  AddTargetStates(*debriefing, FailedTargetStates, false);

  // Captures the screen while the result window is still open, as OnRetry closes it only
  // afterwards.
  realtimeoperations::OperationLoadingContext::Get().ShowResult(debriefing, camera::CameraUtils::CaptureScreen());
  GetEventManager()->QueueEvent(RealTimeOperationEvent::OperationConfirmedResult, Outcome);
  GetEventManager()->QueueEvent(hints::HintAction::ClearHintList);
  if (operation) operation->StopOperationTimer();
}

void OperationResultWindowContext::OnRetry() {
  // Queued ahead of the confirmation in OnReturnToBase, so the block comes first in the queue.
  GetEventManager()->QueueEvent(shell::LoadingEvent::DontAllowLoading);
  OnReturnToBase();
  // Sends the entity number, one of the two forms that this request accepts.
  GetEventManager()->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, OperationEntityId);
  Close();
}

}  // namespace vantor::operations
