#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"

namespace vantor::backend::constructiontypes {
struct ServerConstructionType;
}
namespace vantor::backend::inventory {
struct GetAllItemsResponseData;
struct ServerInventoryItem;
}  // namespace vantor::backend::inventory
namespace vantor::backend::playerstatus {
struct UserGetResponseData;
}
namespace vantor::constructions {
struct AddConstructionData;
struct ConstructionTypesInitializedData;
}  // namespace vantor::constructions
namespace vantor::shop {
struct BoosterBoughtData;
}

namespace vantor::inventory {

// Counts what the player owns but has not placed or used: stored constructions, boosters, and calls of the special vehicles.
class InventorySystem : public BackendSystemSingleton<InventorySystem> {
 public:
  InventorySystem();
  ~InventorySystem() override;
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

  struct Stored {
    int EntityId = 0, Amount = 0;
  };
  Stored FindStored(const std::string& typeId) const;

  // A called vehicle brings its call back unless it begins its work. The call is spent when that is done, or the operation over: if the
  // program dies before, nothing is lost.
  void BeginCall(const std::string& unitType);
  void SpendCall(const std::string& unitType);

  // The plain picture of a type; cards show the shop's combined one.
  static std::string GetInventoryItemSpriteName(const std::string& typeId);
  FIELDS(InventorySystem, BASE(BackendSystem))

 private:
  // The stock of one type.
  struct InventoryItem : Object {
    int EntityId = 0;
    std::string TypeId;
    bool IsConsumable = false;
    Ptr<InventoryItemComponent> Stock;
    Ptr<ServerIdListComponent> Ids;
  };

  // Loading
  void OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data);
  void OnShopItemAdded(int shopEntityId);
  void OnInit();
  int AddInventoryItem(const std::string& typeId, int sortIndex, bool isConsumable);
  void OnUpdateInventory() { ReadItems(false); }
  void ReadItems(bool isLoading);
  void OnBackendGetAllItems(bool isLoading, const Ptr<backend::inventory::GetAllItemsResponseData>& answer);
  void Count(const backend::inventory::ServerInventoryItem& listed);

  // Constructions
  void OnStore(int entityId);
  void PutInStock(const InventoryItem& item, int constructionId);
  void OnStoreRefused(const InventoryItem& item, int constructionId, const Ptr<constructions::AddConstructionData>& shown);
  void OnPlace(const Ptr<PlaceData>& data);
  void OnPlaced(const InventoryItem& item, int constructionId, const PlaceData& place);
  void FindPlace(const Ptr<InventoryItem>& item, int constructionId);
  void OnAbortPlace(int entityId);
  void RequestDepotCredits(const InventoryItem& item);

  // Boosters and special vehicles
  void OnBoosterBought(const Ptr<shop::BoosterBoughtData>& data);
  void OnUse(int entityId);
  void OnUseSpezialCar(const std::string& unitType);
  void UseBooster(const Ptr<InventoryItem>& item, const Ptr<backend::playerstatus::UserGetResponseData>& player);
  void TakeOne(const InventoryItem& item);
  void ConsumeItem(const Ptr<InventoryItem>& item);
  void OnUnitCalledBack(const std::string& unitType);
  void OnOperationOver();

  void ChangeAmount(const InventoryItem& item, int difference);
  Ptr<InventoryItem> GetItemInStock(int entityId, const std::string& verb) const;  // logs a warning if there is none
  Ptr<InventoryItem> GetInventoryItemByType(const std::string& typeId) const;
  Ptr<InventoryItem> FindExactly(const std::string& typeId) const;
  std::string GetSpecialCarTypeIdWithAmountSuffix(const std::string& typeId) const;

  std::vector<Ptr<InventoryItem>> inventoryItems;
  std::vector<Ptr<backend::constructiontypes::ServerConstructionType>> constructionTypes;
  std::vector<int> consumables;  // their entities in the shop
  std::set<int> placedIds;       // the server's list of stored constructions is cached, and may still name these
  std::map<int, int> usesLeft;   // of boosters and calls, by the server's id
  // Taken from the stock, but not spent yet; by the vehicle's type.
  std::map<std::string, std::vector<Ptr<InventoryItem>>> callsUnderWay, callsAtWork;
};

}  // namespace vantor::inventory
