#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::constructions {

// A highlighted rectangle of tiles: a part of a decoration's range, or a building that it reaches.
class DecoBoostEffectRangeContext : public GameContext {
 public:
  int ConstructionEntityId = 0;

  Property<Vector2I> Position;
  Property<Vector2F> Size;
  FIELDS(DecoBoostEffectRangeContext, BASE(GameContext), Position, Size)
};

// The text over a building that a decoration boosts.
class DecoBoostTextContext : public GameContext {
 public:
  int ConstructionEntityId = 0;
  std::string ConstructionName;
  int ConstructionLevel = 0;
  int CreditsPerHour = 0;

  Property<glm::vec3> Position;  // on the screen
  FIELDS(DecoBoostTextContext, BASE(GameContext), Position)
};

}  // namespace vantor::constructions
