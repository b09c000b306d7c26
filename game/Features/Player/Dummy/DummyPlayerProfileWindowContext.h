#pragma once
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"

namespace vantor::player {

// Sample data for laying the profile out without a game.
class DummyPlayerProfileWindowContext : public PlayerProfileWindowContext {
 public:
  DummyPlayerProfileWindowContext();
  FIELDS(DummyPlayerProfileWindowContext, BASE(PlayerProfileWindowContext))
};

}  // namespace vantor::player
