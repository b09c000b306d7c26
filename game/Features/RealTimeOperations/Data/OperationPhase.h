#pragma once
#include "game/Core/PerGame.h"

namespace vantor::realtimeoperations {

// How far the player's operation is. The RunningOperationSystem takes it on.
enum class OperationPhase {
  None,
  Running,   // from the start's request; it may still be loading
  Decided,   // won, lost or given up: its clock stands, but its last work still counts
  Reported,  // until the player has left the result
};

struct CurrentOperation {
  static inline PerGame<OperationPhase> Phase;

  static bool IsRunning() { return Phase == OperationPhase::Running || Phase == OperationPhase::Decided; }
  static bool IsDecided() { return Phase == OperationPhase::Decided || Phase == OperationPhase::Reported; }
};

}  // namespace vantor::realtimeoperations
