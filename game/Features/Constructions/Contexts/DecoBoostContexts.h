#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::constructions {

// A highlighted rectangle of tiles: a part of a decoration's range, or a building that it reaches.
class DecoBoostEffectRangeContext : public GameContext {
 public:
  int ConstructionEntityId = 0;  // the building that it frames
  bool markedInvalid = false;    // removed unless the next preview renews it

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
  bool markedInvalid = false;          // removed unless the next preview renews it
  int bestCredits = 0, bestAdded = 0;  // the most that any antenna of a preview brings; shown once all are known

  Property<int> CreditsPerHour;       // added by all antennas
  Property<int> AddedCreditsPerHour;  // the part that the player wins by placing what he holds
  Property<glm::vec3> Position;       // in the scene, over the building
  FIELDS(DecoBoostTextContext, BASE(GameContext), CreditsPerHour, AddedCreditsPerHour, Position)
};

}  // namespace vantor::constructions
