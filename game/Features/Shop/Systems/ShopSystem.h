#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Shop/Events/ShopEventData.h"

namespace vantor::backend::constructions {
struct HQGetResponseData;
}
namespace vantor::backend::shop {
struct FindAllShopItemsResponseData;
}  // namespace vantor::backend::shop
namespace vantor::building {
struct BuildConstructionData;
}
namespace vantor::core {
struct TypeIdData;
}
namespace vantor::constructions {
struct ConstructionAddedData;
struct ConstructionRemovedData;
struct ConstructionTypesInitializedData;
struct StoreConstructionData;
}  // namespace vantor::constructions
namespace vantor::inventory {
struct ItemUpdateData;
}

namespace vantor::shop {

// Owns the catalogue: what is offered, at which price, and what is new to the player.
class ShopSystem : public BackendSystemSingleton<ShopSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;

  int GetShopItemEntityIdByTypeId(const std::string& typeId);  // or 0
  int GetPriceInCredits(const std::string& typeId);            // 0 if it is not on offer
  // Refuses to buy a construction that costs more by now.
  void CheckPrice(const std::string& typeId, int agreedCredits, const Ptr<backend::Purchase>& purchase);
  bool CanBeBought(const std::string& typeId, int credits) const;
  FIELDS(ShopSystem, BASE(BackendSystem))

 private:
  struct ShopItem {
    int EntityId = 0;
    std::string TypeId;
    bool IsConstruction = false;
    int HqLevelVisible = 0;
    int InstanceCount = 0;    // on the player's map, including one being positioned
    int CopiesElsewhere = 0;  // another device has bought them, and they aren't shown here yet
    bool IsBought = false;    // one has been placed permanently
  };
  struct Unchecked {
    std::string TypeId;
    int AgreedCredits, CopiesBefore;
    Ref<backend::Purchase> Purchase;
  };

  template <class Component>
  Ptr<Component> Get(const ShopItem& item) const {
    return EntityManager->GetComponent<Component>(item.EntityId);
  }

  // The catalogue
  void OnInit();
  void OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data);
  void OnShopItemsReceived(const Ptr<backend::shop::FindAllShopItemsResponseData>& answer);
  void AddItem(const ShopItem& item);
  ShopItem* FindItem(const std::string& typeId);
  ShopItem* FindConstruction(const std::string& typeId);

  // What is offered
  void InvalidateAvailability() { isAvailabilityStale = true; }
  void OnUnlocked(int entityId);
  void CheckConstructionAvailability();
  bool ConstructionIsNotUniqueOrNotBuilt(const ShopItem& item) const;
  bool ConstructionIsVisible(const ShopItem& item) const;
  void OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);
  void OnInventoryItemAmountChanged(const Ptr<inventory::ItemUpdateData>& data);
  void OnBuildConstruction(const Ptr<building::BuildConstructionData>& data);
  void OnConstructionRefused(const Ptr<core::TypeIdData>& data);
  void OnStoreConstruction(const Ptr<constructions::StoreConstructionData>& data);
  void SetInstanceCount(ShopItem& item, int count);
  void MarkAsBought(const std::string& typeId, bool isBought = true);

  // Prices that have risen
  void OnCopiesCounted(const Ptr<backend::constructions::HQGetResponseData>& hq);

  // What is new
  void OnCountNewItems();
  void CountNewItems(const std::vector<int>& seen);
  bool CanBeNew(const ShopItem& item) const;
  void OnShopItemSeen(const Ptr<List<int>>& hashes);
  void StoreSeenItems(const Ptr<List<int>>& hashes, std::vector<int> seen);

  // The player
  void UpdatePacks();
  void SetFixedCreditsFromPercentage(const ShopItem& item, int currentCredits);
  void OnVisitingPlayer();

  std::vector<Ptr<core::SubSystem<ShopSystem>>> parts;
  std::vector<ShopItem> items;  // including hidden ones
  std::vector<Unchecked> unchecked;
  bool isAvailabilityStale = false;
  bool wasUnlocked = false;  // and is to be announced
};

}  // namespace vantor::shop
