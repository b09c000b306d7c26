#include "game/Backend/Inventory/ServerInventory.h"

#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::backend::inventory {

void ServerInventory::ConsumeItem(int itemId, OnSuccess<Ptr<ConsumeItemResponseData>> onSuccess, OnError onError) {
  backend->Change<Ptr<ConsumeItemResponseData>>(
      "shop/launch", {{"item_id", itemId}},
      [=](const Ptr<ConsumeItemResponseData>& response) {
        response->ItemId = itemId;
        onSuccess(response);
      },
      onError);
}

// Stored buildings are part of the HQ, everything else is listed by the shop.
void ServerInventory::GetAllItems(OnSuccess<Ptr<GetAllItemsResponseData>> onSuccess, OnError onError) {
  backend->Constructions->GetHQGetResponseData(
      [=, this](const Ptr<constructions::HQGetResponseData>& hq) {
        auto response = New<GetAllItemsResponseData>();
        for (const auto& building : hq->Items) {
          if (!building.IsInventory()) continue;
          const auto& item = response->Items.emplace_back(New<ServerInventoryItem>());
          item->ItemId = building.Id;
          item->TypeId = building.Slug;
          item->Level = building.BuildingLevel;
        }
        backend->Read<std::vector<ShopItemData>>(
            "shop/items", {},
            [=](const std::vector<ShopItemData>& shopItems) {
              for (const auto& shopItem : shopItems) {
                const auto& item = response->Items.emplace_back(New<ServerInventoryItem>());
                item->ItemId = shopItem.ItemId;
                item->TypeId = shopItem.SourceIdentifier;
                item->Available = shopItem.Available;
              }
              onSuccess(response);
            },
            onError);
      },
      onError, true);
}

void ServerInventory::PlaceConstruction(int constructionId, Vector2I position, GridRotation rotation,
                                        OnSuccess<Ptr<PlaceConstructionResponseData>> onSuccess, OnError onError) {
  backend->Ensure(
      "hq/place",
      {{"item_id", constructionId},
       {"x", position.X},
       {"y", position.Y},
       {"r", positioning::GridRotationConversion::ToBackendString(rotation)}},
      [=] {
        auto response = New<PlaceConstructionResponseData>();
        response->ConstructionId = constructionId;
        onSuccess(response);
      },
      onError);
}

void ServerInventory::StoreConstruction(int constructionId, OnSuccess<Ptr<StoreConstructionResponseData>> onSuccess, OnError onError) {
  backend->Ensure(
      "hq/stock", {{"item_id", constructionId}},
      [=] {
        auto response = New<StoreConstructionResponseData>();
        response->ConstructionId = constructionId;
        onSuccess(response);
      },
      onError, RequestKind::Repeatable);
}

}  // namespace vantor::backend::inventory
