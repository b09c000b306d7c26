#pragma once
#include "game/Core/Vectors.h"

namespace vantor::ground {

ENUM(GroundEvent, ClearGround,
     AddNewGround,  // GroundData
     GroundFilled,
     CheckFreePosition,          // Vector2I: a size in tiles
     CheckFreePositionResponse)  // bool: there is room

struct GroundData : Object {
  Vector2I Position;
  std::string Visualization;
};

}  // namespace vantor::ground
