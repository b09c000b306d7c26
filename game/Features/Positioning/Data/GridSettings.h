#pragma once

namespace vantor::positioning {

// The grid of the HQ map.
struct GridSettings {
  static constexpr float TileSize = 2;  // in scene units
};

}  // namespace vantor::positioning
