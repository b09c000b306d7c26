/*
 * Converts directions to indices and grid steps, and picks the nearest side by comparing a vector
 * with the two diagonals.
 */
#include "game/Core/Direction.h"

namespace vantor::core {

int Direction::GetCardinalDirectionIndex(DirectionType direction) {
  const auto found = std::ranges::find(CardinalDirections, direction);
  if (found == CardinalDirections.end()) throw ArgumentError("No cardinal direction: " + ToName(direction));
  return static_cast<int>(found - CardinalDirections.begin());
}

Vector2I Direction::ToVector2I(DirectionType direction) {
  const auto has = [&](DirectionType side) { return HasFlag(direction, side); };
  // The axes are independent, so NorthEast gives (1, 1) and None gives (0, 0).
  return {has(DirectionType::West) ? -1 : has(DirectionType::East), has(DirectionType::North) ? 1 : -has(DirectionType::South)};
}

DirectionType Direction::ComputeCardinalDirection(Vector2F vector) {
  const auto [x, y] = vector;
  if (y >= x && y > -x) return DirectionType::North;
  if (-x >= y && x < y) return DirectionType::West;
  if (y <= x && y < -x) return DirectionType::South;
  // The zero vector fails the strict comparisons above and ends up here too.
  return DirectionType::East;
}

}  // namespace vantor::core
