#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::supplycrate {

// The supply crate on the HQ map.
class SupplyCrateContext : public GameContext {
 public:
  Property<bool> Available, Owncrate;
  Property<Vector2I> Position;
  Property<bool> Unlocked, Collected;  // start its animations
  FIELDS(SupplyCrateContext, BASE(GameContext), Available, Owncrate, Position, Unlocked, Collected)
};

}  // namespace vantor::supplycrate
