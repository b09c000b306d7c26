#pragma once
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// What the player owns and has not placed or used: stored buildings, boosters and calls of special vehicles.
class MockInventory : public MockService {
 public:
  using MockService::MockService;

  int AddItem(const std::string& typeId, int uses);

  void AddEndpoints() override;
  void Reset() override;

 private:
  bool Store(const MockRequest& request);
  bool Place(const MockRequest& request);
  std::vector<inventory::ShopItemData> GetItems(const MockRequest& request);
  inventory::ConsumeItemResponseData Consume(const MockRequest& request);

  MockInventoryData& GetData() { return server->State.Inventory; }
};

}  // namespace vantor::backend::mock
