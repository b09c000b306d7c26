#pragma once
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"

namespace vantor::positioning {

// The construction that is being placed.
struct PositionedObject : Object {
  Ptr<StartPositioningData> Request;
  int EntityId = 0;
  bool IsTemporary = false;  // a new construction, whose entity is removed once it is built or abandoned
  bool IsSelected = false;   // held by the finger
  bool IsConfirmed = false;

  Vector2I StartPosition;
  GridRotation StartRotation = GridRotation::North;

  std::string TypeId;
  Ptr<constructions::ConstructionComponent> ConstructionComponent;
  Ptr<constructions::PositionComponent> PositionComponent;
  Ptr<constructions::RotationComponent> RotationComponent;
  Ptr<constructions::ShapeComponent> ShapeComponent;
};

}  // namespace vantor::positioning
