#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::cutscene {

// Plays the steps of a mission's cutscene.
class CutsceneContext : public GameContext {
 public:
  bool IsRunning = false;
  FIELDS(CutsceneContext, BASE(GameContext))
};

}  // namespace vantor::cutscene
