#pragma once
#include "engine/Core/Delegate.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

// Relays requests for a hint to the system that shows it, so that neither needs to know the other.
struct TutorialHintListener {
  // These outlive a restart; a handler ends with its system.
  static inline Event<HintId> HintRequested;
  static inline Event<OneTimeHintId> OneTimeHintRequested;

  static void ShowHint(HintId id) { HintRequested(id); }
  static void ShowOneTimeHint(OneTimeHintId id) { OneTimeHintRequested(id); }
};

}  // namespace vantor::tutorial
