#pragma once

namespace vantor::positioning {

// The grid of the HQ map.
struct GridSettings {
  static constexpr float TileSize = 2;  // units of the scene
};

}  // namespace vantor::positioning
