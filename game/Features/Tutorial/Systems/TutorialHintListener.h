#pragma once
#include "engine/Core/Delegate.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

// Relays requests for a hint to the system that shows it, so that neither needs to know the other.
struct TutorialHintListener {
  static inline Event<HintId> HintRequested;  // outlives a restart; a handler ends with its system

  static void ShowHint(HintId id) { HintRequested(id); }
};

}  // namespace vantor::tutorial
