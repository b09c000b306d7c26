#pragma once
#include <ranges>

#include "engine/Scene/Routine.h"
#include "game/Features/Shop/Contexts/ItemContext.h"

namespace vantor::shop {

struct ChooseShopCategoryData;

// A list of the shop or of the inventory. Its sub-contexts are the pool of all its cards; once it is chosen, it shows them in Items.
class CategoryContext : public GameContext {
 public:
  const std::string Category;  // a ShopItemCategory's name

  Collection<Ptr<ItemContext>> Items;
  Property<int> NewItems;
  Property<bool> IsActive, IsWaitingForServer;
  Property<bool> IsEmpty;         // filled, but with nothing to show
  Property<int> HintedItem = -1;  // the place in Items of the one with the tutorial's arrow

  void DeInit() override;

  void AddItem(const Ptr<ItemContext>& item);
  void RemoveItem(int entityId);                 // it stays in Items until the next fill
  Ptr<ItemContext> GetItem(int entityId) const;  // null if there is none
  Ptr<ItemContext> GetItem(const std::string& typeId) const;
  void ShowNewItems();  // what has come since it was filled
  FIELDS(CategoryContext, BASE(GameContext), Items, NewItems, IsActive, IsWaitingForServer, IsEmpty, HintedItem)

  template <class Item = ItemContext>
  auto GetPool() const {
    return SubContexts | std::views::transform([](const auto& item) { return static_cast<Item*>(item.Get()); });
  }

 protected:
  CategoryContext(ShopItemCategory category, std::string mode) : Category(ToName(category)), mode(std::move(mode)) {}

  void SetEventListeners() override;
  virtual bool OnIsValidItemToAdd(const ItemContext& item) const = 0;
  virtual void OnItemShown(ItemContext& item) {}
  virtual void OnChooseCategoryCallback() {}

 private:
  void OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice);
  void PopulateItems();
  Routine PopulateCoroutine(std::vector<Ptr<ItemContext>> sortedItems);
  void OnCurrencyPurchaseSent() { IsWaitingForServer = true; }
  void OnCurrencyPurchaseAnswered() { IsWaitingForServer = false; }

  std::string mode;
  Ref<RoutineTask> fill;
};

}  // namespace vantor::shop
