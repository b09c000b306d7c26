#pragma once
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Shell/WindowContext.h"

namespace vantor::diagnostics {

// A test window that closes with the outcome that the developer picks.
class ChooseOperationOutcomeContext : public shell::WindowContext {
 public:
  static constexpr const char* ChooseOperationOutcomeWindowId = "ChooseOperationOutcome";

  void OnDefeat() { Close(operations::MissionOutcome::Defeat); }
  void OnVictory() { Close(operations::MissionOutcome::Victory); }
  void OnBronze() { Close(operations::MissionOutcome::Bronze); }
  void OnSilver() { Close(operations::MissionOutcome::Silver); }
  void OnGold() { Close(operations::MissionOutcome::Gold); }
  void OnStart() { Close(); }
  FIELDS(ChooseOperationOutcomeContext, BASE(shell::WindowContext), OnDefeat, OnVictory, OnBronze, OnSilver, OnGold, OnStart)
};

}  // namespace vantor::diagnostics
