/*
 * Holds the title and reason of a lost operation and, on return to base, clears the hints and
 * confirms the defeat.
 */
#pragma once
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::operations {

// Shows why an operation was lost.
class OperationResultDefeatWindowContext : public GameWindowContext {
 public:
  static constexpr const char* OperationResultDefeatWindowId = "OperationResultDefeat";

  Property<std::string> Name, Reason;  // text keys

  // The outcome is fixed to Defeat, so this window must not be opened for any other result.
  void OnReturnToBase() {
    GetEventManager()->QueueEvent(hints::HintAction::ClearHintList);
    GetEventManager()->QueueEvent(RealTimeOperationEvent::OperationConfirmedResult, MissionOutcome::Defeat);
  }
  FIELDS(OperationResultDefeatWindowContext, BASE(GameWindowContext), Name, Reason, OnReturnToBase)
};

}  // namespace vantor::operations
