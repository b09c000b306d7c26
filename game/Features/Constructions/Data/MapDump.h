#pragma once
#include "game/Core/Vectors.h"

namespace vantor::constructions {

ENUM(MapTileState, Dead, Explorable, Available, Busy)

// The state of every tile of an HQ map, as the server writes it: one text per row, with a digit per tile.
class MapDump {
 public:
  explicit MapDump(const std::vector<std::string>& rows);

  Vector2I GetDimensions() const { return dimensions; }
  MapTileState GetTile(Vector2I position) const { return tiles.at(static_cast<size_t>(position.Y * dimensions.X + position.X)); }

 private:
  Vector2I dimensions;
  std::vector<MapTileState> tiles;
};

}  // namespace vantor::constructions
