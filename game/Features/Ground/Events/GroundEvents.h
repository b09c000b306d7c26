#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::ground {

ENUM(GroundEvent, ClearGround, AddNewGround, GroundFilled, CheckFreePosition, CheckFreePositionResponse)

struct GroundData : Object {
  Vector2I Position;
  std::string Visualization;
};

CARRIES(GroundEvent::AddNewGround, Ptr<GroundData>)
CARRIES(GroundEvent::CheckFreePosition, Vector2I)      // a size in tiles
CARRIES(GroundEvent::CheckFreePositionResponse, bool)  // there is room

}  // namespace vantor::ground
