#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::ground {

class GroundContext : public GameContext {
 public:
  Property<std::string> Visualization;
  Property<Vector2I> Position;
  FIELDS(GroundContext, BASE(GameContext), Visualization, Position)
};

}  // namespace vantor::ground
