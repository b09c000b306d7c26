#include "game/Features/Shop/Contexts/CategoryContext.h"

#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::shop {

void CategoryContext::SetEventListeners() {
  Listen(ShopAction::ChooseCategory, &CategoryContext::OnChooseCategory);
  if (Category != ToName(ShopItemCategory::Currency)) return;
  Listen(ShopEvent::WaitingForCurrencyPurchaseServerResponse, &CategoryContext::OnCurrencyPurchaseSent);
  Listen(ShopEvent::CurrencyPurchaseServerResponseReceived, &CategoryContext::OnCurrencyPurchaseAnswered);
}

void CategoryContext::DeInit() {
  if (fill) fill->Stop();
  GameContext::DeInit();
}

// --- The pool

void CategoryContext::AddItem(const Ptr<ItemContext>& item) {
  if (!GetItem(item->EntityId)) SubContexts.push_back(item);
}

void CategoryContext::RemoveItem(int entityId) {
  const Ptr<GameContext> item = GetItem(entityId);
  if (!item) return;
  std::erase(SubContexts, item);
  item->DeInit();
}

Ptr<ItemContext> CategoryContext::GetItem(int entityId) const {
  for (auto* item : GetPool())
    if (item->EntityId == entityId) return item;
  return nullptr;
}

Ptr<ItemContext> CategoryContext::GetItem(const std::string& typeId) const {
  for (auto* item : GetPool())
    if (item->TypeId == typeId) return item;
  return nullptr;
}

// --- Filling

void CategoryContext::OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice) {
  if (choice->mode != mode) return;
  IsActive = false;
  if (choice->category != Category) return;
  PopulateItems();
  IsActive = true;
  OnChooseCategoryCallback();
}

void CategoryContext::PopulateItems() {
  if (fill) fill->Stop();
  EventManager->FireImmediately(ShopUIEvent::ChangeButtonsInteractable, false);
  Items.Clear();
  IsEmpty = false;
  HintedItem = -1;

  const auto pool = GetPool();
  std::vector<Ptr<ItemContext>> sortedItems(pool.begin(), pool.end());
  std::ranges::stable_sort(sortedItems, {}, [](const auto& item) { return item->SortIndex; });
  fill = shell::GameBehaviour::Instance->StartRoutine(PopulateCoroutine(std::move(sortedItems)));
}

// The first row is added one card per frame. The rest follows at once, so that the tabs are back in a moment however long the list is.
Routine CategoryContext::PopulateCoroutine(std::vector<Ptr<ItemContext>> sortedItems) {
  constexpr int cardsDealtSingly = 4;
  const Ptr<CategoryContext> keptAlive = this;
  co_await NextFrame();
  for (const auto& item : sortedItems) {
    if (!OnIsValidItemToAdd(*item)) continue;
    OnItemShown(*item);
    Items.Add(item);
    if (Items.GetCount() <= cardsDealtSingly) co_await NextFrame();
  }
  IsEmpty = Items.IsEmpty();
  EventManager->FireImmediately(ShopUIEvent::ChangeButtonsInteractable, true);
  EventManager->FireImmediately(ShopEvent::CategoryPopulated);
}

void CategoryContext::ShowNewItems() {
  const bool isFilled = IsActive && (!fill || fill->IsDone());
  if (!isFilled) return;
  for (const Ptr<ItemContext> item : GetPool()) {
    if (Items.Contains(item) || !OnIsValidItemToAdd(*item)) continue;
    OnItemShown(*item);
    Items.Add(item);
  }
  IsEmpty = Items.IsEmpty();
}

}  // namespace vantor::shop
