#pragma once
#include <algorithm>

#include "game/Core/EntityComponent.h"

namespace vantor::decoboost {

// What a decoration gives to the buildings it reaches.
struct DecoBoostComponent : EntityComponent {
  std::vector<Vector2I> OriginalTiles;  // the effect's shape
  std::vector<Vector2I> Tiles;          // the same, rotated and moved
  bool EntireMap = false;
  int XOffset = 0, YOffset = 0;
  float CreditsGainFactor = 0, CreditsCapacityFactor = 0;

  int GetWidth() const { return Extent(&Vector2I::X); }
  int GetHeight() const { return Extent(&Vector2I::Y); }
  FIELDS(DecoBoostComponent, BASE(EntityComponent), OriginalTiles, Tiles, EntireMap, XOffset, YOffset, CreditsGainFactor,
         CreditsCapacityFactor)

 private:
  int Extent(int Vector2I::* axis) const {
    if (Tiles.empty()) return 0;
    const auto [smallest, largest] = std::ranges::minmax(Tiles, {}, axis);
    return largest.*axis - smallest.*axis + 1;
  }
};

}  // namespace vantor::decoboost
