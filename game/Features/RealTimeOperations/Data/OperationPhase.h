#pragma once
#include "game/Core/PerGame.h"

namespace vantor::realtimeoperations {

// How far the player's operation is. The RunningOperationSystem takes it on; the operation itself says when it is decided.
enum class OperationPhase {
  None,
  Starting,    // the server is asked
  Loading,     // its map still shows the targets of all its events
  Prepared,    // its own targets are there, behind the loading screen
  Opening,     // a cutscene may come first
  Playing,     // its objectives count
  Decided,     // won, lost or given up: its clock stands, but its last work still counts
  Reported,    // until its map is left behind the result
  Unplayable,  // its data or its scene can't be used, which leads back to the HQ
};

struct CurrentOperation {
  static inline PerGame<OperationPhase> Phase;

  static bool IsRunning() { return IsWithin(OperationPhase::Starting, OperationPhase::Decided); }
  static bool IsDecided() { return Phase >= OperationPhase::Decided; }
  static bool IsWithin(OperationPhase first, OperationPhase last) { return Phase >= first && Phase <= last; }
};

}  // namespace vantor::realtimeoperations
