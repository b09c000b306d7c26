#include "game/Features/Constructions/Data/MapDump.h"

namespace vantor::constructions {

MapDump::MapDump(const std::vector<std::string>& rows)
    : dimensions(rows.empty() ? 0 : static_cast<int>(rows.front().size()), static_cast<int>(rows.size())) {
  for (const auto& row : rows) {
    if (std::ssize(row) < dimensions.X) throw FormatError("a row of the map is too short: " + row);
    for (int x = 0; x < dimensions.X; ++x) {
      const int state = row[static_cast<size_t>(x)] - '0';
      if (state < 0 || state > static_cast<int>(MapTileState::Busy)) throw FormatError("no state of a tile: " + row);
      tiles.push_back(static_cast<MapTileState>(state));
    }
  }
}

}  // namespace vantor::constructions
