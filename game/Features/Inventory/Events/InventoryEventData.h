#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"
#include "game/Features/Positioning/Data/HqMap.h"

namespace vantor::inventory {

struct ItemsInitializedData : Object {
  List<int> Items;  // entities

  std::string ToText() const override { return "Items: " + Items.ToText(); }
};

struct ItemUpdateData : Object {
  std::string TypeId;
  int Amount = 0;
  int EntityId = 0;

  std::string ToText() const override { return "[ItemUpdateData: ID=" + TypeId + ", Amount=" + std::to_string(Amount) + "]"; }
};

struct PlaceData : Object {
  int EntityId = 0;  // the stored item's
  Vector2I Position = positioning::HqMap::StartPlace;
  GridRotation Rotation = GridRotation::North;
  int TempEntityId = 0;  // the temporary entity used for positioning, or 0
};

}  // namespace vantor::inventory
