#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::streetbuilder {

// A piece or a handle of the street that is being drawn.
class TempStreetContext : public GameContext {
 public:
  Property<int> EntityId;
  Property<std::string> Visualization;
  Property<Vector2I> Position;
  Property<bool> InvalidPosition, HandelFlagActive;
  FIELDS(TempStreetContext, BASE(GameContext), EntityId, Visualization, Position, InvalidPosition, HandelFlagActive)
};

}  // namespace vantor::streetbuilder
