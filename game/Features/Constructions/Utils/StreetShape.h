#pragma once
#include <array>

namespace vantor::constructions {

// The model for a street piece, chosen by its open sides: north, south, west and east.
struct StreetShape {
  static std::string GetVisualization(const std::array<bool, 4>& openWays) {
    static constexpr const char* shapes[]{"DEADEND_DOUBLE", "DEADEND_N", "DEADEND_S", "S",       "DEADEND_W",    "CURVE_W", "CURVE_S",
                                          "T_CROSSING_W",   "DEADEND_O", "CURVE_N",   "CURVE_O", "T_CROSSING_O", "O",       "T_CROSSING_N",
                                          "T_CROSSING_S",   "01"};
    size_t ways = 0;
    for (size_t i = 0; i < openWays.size(); ++i) ways |= size_t(openWays[i]) << i;
    return std::string("D_STREET_") + shapes[ways];
  }
};

}  // namespace vantor::constructions
