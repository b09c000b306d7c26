#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::inventory {

struct ItemsInitializedData : Object {
  std::vector<int> Items;  // entities
};

struct ItemUpdateData : Object {
  std::string TypeId;
  int Amount = 0;
  int EntityId = 0;
};

struct PlaceData : Object {
  int EntityId = 0;  // the stored item's
  Vector2I Position{171, 113};
  GridRotation Rotation = GridRotation::North;
};

}  // namespace vantor::inventory
