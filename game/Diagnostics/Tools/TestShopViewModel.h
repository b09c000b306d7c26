#pragma once
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::diagnostics {

// Sits in scenes in which the shop is tried out, and finds the host of the game's screen models for them.
class TestShopViewModel : public Behaviour {
 public:
  Ref<shell::GameContextBehaviour> Host;  // null without a game

  void OnStart() override { Host = shell::GameContextBehaviour::Instance; }
  FIELDS(TestShopViewModel, BASE(Behaviour))
};

}  // namespace vantor::diagnostics
