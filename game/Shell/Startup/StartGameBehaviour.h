#pragma once
#include "game/Shell/GameBehaviour.h"

namespace vantor::shell {

// Starts the host's game unless one runs already, for scenes that need a game without the loading screen and the HQ.
class StartGameBehaviour : public Behaviour {
 public:
  void OnStart() override {
    if (const auto host = GameBehaviour::Instance.Lock(); host && !host->GetGame()) host->StartGame();
  }
  FIELDS(StartGameBehaviour, BASE(Behaviour))
};

}  // namespace vantor::shell
