#include "game/Backend/ConstructionTypes/TileList.h"

namespace vantor::backend::constructiontypes {

std::vector<Vector2I> ConvertToTileList(std::string_view shape) {
  std::vector<Vector2I> tiles;
  const auto width = static_cast<int>(std::min(shape.find('\n'), shape.size()));
  Vector2I tile;
  for (const char character : shape) {
    if (character == '\n') {
      tile = {0, tile.Y + 1};
      continue;
    }
    if (character == '1' && tile.X < width) tiles.push_back(tile);
    ++tile.X;
  }
  return tiles;
}

}  // namespace vantor::backend::constructiontypes
