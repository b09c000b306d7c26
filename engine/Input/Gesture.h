#pragma once
#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// A finger that touches the screen. Positions are virtual pixels from the upper left corner.
struct Finger {
  int64_t Id = 0;
  glm::vec2 Position{0};
  bool IsNew = false;      // it has just touched down
  bool IsOnScene = false;  // neither a widget nor the filter took it
};

ENUM(GesturePhase, None, Started, Updated, Ended);
ENUM(SwipeDirection, None = 0, Right = 1, Left = 2, Up = 4, Down = 8, UpLeft = 16, UpRight = 32, DownRight = 64, DownLeft = 128);

// A gesture over the scene. With several fingers, positions refer to their centre.
struct Gesture : Object {
  glm::vec2 StartPosition{0};
  glm::vec2 Position{0};
  GesturePhase Phase = GesturePhase::None;
  glm::vec2 DeltaMove{0};  // since the last report
  float Delta = 0;         // pinch: how much the gap between the fingers grew since the last report
  float Velocity = 0;      // swipe: pixels per second
  SwipeDirection Direction = SwipeDirection::None;

  glm::vec2 GetMove() const { return Position - StartPosition; }
  FIELDS(Gesture, StartPosition, Position, Phase, DeltaMove, Delta, Velocity, Direction)
};

}  // namespace vantor::engine
