#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::backend::inventory {

// A stored building, or a shop item that was not used yet.
struct ServerInventoryItem : Object {
  int ItemId = 0;  // a building's server id
  std::string TypeId;
  int Available = 0;  // of a shop item
  int Level = 0;      // of a building
  FIELDS(ServerInventoryItem, ItemId, TypeId, Available, Level)
};

struct GetAllItemsResponseData : Object {
  std::vector<Ptr<ServerInventoryItem>> Items;
};

struct ShopItemData : Object {
  int ItemId = 0;
  std::string SourceIdentifier;
  int Available = 0;
  FIELDS(ShopItemData, KEY(ItemId, "item_id"), KEY(SourceIdentifier, "source_identifier"), KEY(Available, "available"))
};

struct ConsumeItemResponseData : Object {
  int ExpiresSeconds = 0;
  int ItemId = 0;
  int NumberOfEvents = 0;
  int Available = 0;
  FIELDS(ConsumeItemResponseData, KEY(ExpiresSeconds, "expires_seconds"), KEY(NumberOfEvents, "number_of_events"),
         KEY(Available, "available"))
};

struct PlaceConstructionResponseData : Object {
  int ConstructionId = 0;
};

struct StoreConstructionResponseData : Object {
  int ConstructionId = 0;
};

class IBackendInventory : public Object {
 public:
  virtual void ConsumeItem(int itemId, OnSuccess<Ptr<ConsumeItemResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetAllItems(OnSuccess<Ptr<GetAllItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual void PlaceConstruction(int constructionId, Vector2I position, GridRotation rotation,
                                 OnSuccess<Ptr<PlaceConstructionResponseData>> onSuccess, OnError onError) = 0;
  virtual void StoreConstruction(int constructionId, OnSuccess<Ptr<StoreConstructionResponseData>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::inventory
