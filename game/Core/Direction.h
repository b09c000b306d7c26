#pragma once
#include <algorithm>
#include <array>

#include "game/Core/Vectors.h"

namespace vantor::core {

// Sides of the grid and their combinations: North is +Y, East is +X.
ENUM(DirectionType, None, North = 1, East = 2, South = 4, West = 8, NorthEast = 3, SouthEast = 6, SouthWest = 12, NorthWest = 9,
     Horizontal = 10, Vertical = 5, All = 15)

ENUM(Side, Left, Right, On)  // of a line
ENUM(CircularMotion, Invalid, Clockwise, CounterClockwise)

class Direction {
 public:
  static constexpr std::array CardinalDirections = {DirectionType::North, DirectionType::East, DirectionType::South, DirectionType::West};
  static bool IsCardinalDirection(DirectionType direction) { return std::ranges::count(CardinalDirections, direction) > 0; }
  static int GetCardinalDirectionIndex(DirectionType direction);  // throws for a combination
  static bool IsHorizontalDirection(DirectionType direction) {
    return direction == DirectionType::East || direction == DirectionType::West;
  }
  static Vector2I MoveLocation(Vector2I gridLocation, DirectionType direction) { return gridLocation + ToVector2I(direction); }

  static Vector2I ToVector2I(DirectionType direction);  // of opposite sides, North and West win
  template <class T>
  static DirectionType ToDirections(Vector2<T> vector) {
    const auto vertical = vector.Y > 0 ? DirectionType::North : vector.Y < 0 ? DirectionType::South : DirectionType::None;
    const auto horizontal = vector.X > 0 ? DirectionType::East : vector.X < 0 ? DirectionType::West : DirectionType::None;
    return vertical | horizontal;
  }
  static DirectionType Opposite(DirectionType direction) { return ToDirections(-ToVector2I(direction)); }
  // The nearest of the four sides; an exact diagonal goes to the counter-clockwise one.
  static DirectionType ComputeCardinalDirection(Vector2F vector);
};

}  // namespace vantor::core
