#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Inventory/IBackendInventory.h"

namespace vantor::backend::inventory {

class ServerInventory : public ServerService<IBackendInventory> {
 public:
  using ServerService::ServerService;

  void ConsumeItem(int itemId, OnSuccess<Ptr<ConsumeItemResponseData>> onSuccess, OnError onError) override;
  void GetAllItems(OnSuccess<Ptr<GetAllItemsResponseData>> onSuccess, OnError onError) override;
  void PlaceConstruction(int constructionId, Vector2I position, GridRotation rotation,
                         OnSuccess<Ptr<PlaceConstructionResponseData>> onSuccess, OnError onError) override;
  void StoreConstruction(int constructionId, OnSuccess<Ptr<StoreConstructionResponseData>> onSuccess, OnError onError) override;
};

}  // namespace vantor::backend::inventory
