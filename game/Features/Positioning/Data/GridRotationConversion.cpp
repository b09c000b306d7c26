#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::positioning {

static constexpr std::string_view letters = "nesw";  // in the order of GridRotation

GridRotation GridRotationConversion::FromBackendString(const std::string& rotation) {
  if (rotation.empty()) return GridRotation::South;
  const auto index = letters.find(rotation);
  if (rotation.size() != 1 || index == letters.npos) throw ArgumentError("Unknown grid rotation: " + rotation);
  return static_cast<GridRotation>(index);
}

std::string GridRotationConversion::ToBackendString(GridRotation rotation) {
  const auto index = static_cast<size_t>(rotation);
  return index < letters.size() ? std::string(1, letters[index]) : "";
}

}  // namespace vantor::positioning
