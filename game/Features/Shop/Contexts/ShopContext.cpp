#include "game/Features/Shop/Contexts/ShopContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Inventory/Contexts/InventoryItemContext.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Contexts/InventoryCategoryContext.h"
#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopItemButtonAnimationContext.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Shop/Contexts/ShopNewItemsCountContext.h"
#include "game/Features/Shop/Contexts/ShopPlayerCurrencyContext.h"
#include "game/Features/Shop/Contexts/ShopTutorialContext.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::shop {

using inventory::InventoryAction;

FIELDS_OF(ShopContext, BASE(GameContext), ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory,
          InventoryBuildingCategory, InventoryDecorationCategory, InventoryConsumableCategory, ShopTutorialContext,
          ShopPlayerCurrencyContext, ShopItemCountContext, SelectShopCategoryContext, ShopItemButtonAnimationContext, HintArrowContext,
          InventoryItemsCount)

ShopContext::ShopContext()
    : ShopBuildingCategory(AddSubContext<ShopCategoryContext>(ShopItemCategory::Building)),
      ShopDecorationCategory(AddSubContext<ShopCategoryContext>(ShopItemCategory::Decoration)),
      ShopConsumableCategory(AddSubContext<ShopCategoryContext>(ShopItemCategory::Consumable)),
      ShopCurrencyCategory(AddSubContext<ShopCategoryContext>(ShopItemCategory::Currency)),
      InventoryBuildingCategory(AddSubContext<InventoryCategoryContext>(ShopItemCategory::Building)),
      InventoryDecorationCategory(AddSubContext<InventoryCategoryContext>(ShopItemCategory::Decoration)),
      InventoryConsumableCategory(AddSubContext<InventoryCategoryContext>(ShopItemCategory::Consumable)),
      ShopTutorialContext(AddSubContext<shop::ShopTutorialContext>()),
      ShopPlayerCurrencyContext(AddSubContext<shop::ShopPlayerCurrencyContext>()),
      ShopItemCountContext(AddSubContext<ShopNewItemsCountContext>()),
      SelectShopCategoryContext(AddSubContext<shop::SelectShopCategoryContext>()),
      ShopItemButtonAnimationContext(AddSubContext<shop::ShopItemButtonAnimationContext>(SelectShopCategoryContext)) {
  UpdateDisabled = true;
}

ShopContext::~ShopContext() = default;

void ShopContext::SetEventListeners() {
  Listen(ShopEvent::ShopItemAdded, &ShopContext::OnShopItemAdded);
  Listen(ShopEvent::ShopItemRemoved, &ShopContext::OnShopItemRemoved);
  Listen(ShopEvent::ShopItemUpdated, &ShopContext::OnShopItemUpdated);
  Listen(ShopEvent::Prepare, &ShopContext::OnPrepare);
  Listen(ShopAction::ChooseCategory, &ShopContext::OnChooseCategory);
  Listen(ShopAction::CloseShop, &ShopContext::OnCloseShop);
  Listen(ShopUIEvent::ShopWindowClosed, &ShopContext::OnCloseShop);
  Listen(inventory::InventoryEvent::ItemsInitialized, &ShopContext::OnInventoryItemsInitialized);
  Listen(inventory::InventoryEvent::ItemUpdated, &ShopContext::OnInventoryChanged);
}

// --- The window

void ShopContext::OnPrepare(const GameEvent& event) {
  constexpr int64_t shortestInterval = 2000;  // milliseconds
  const auto now = ServerTime::UnixMilliTimestamp();
  if (preparedAt > 0 && now - preparedAt < shortestInterval) return;
  preparedAt = now;
  UpdateDisabled = false;

  const auto data = event.CastEventDataAllowNull<Ptr<OpenShopData>>();
  SelectShopCategoryContext->SetCategory(data ? data->Category : ShopItemCategory::None);
  EventManager->FireImmediately(ShopEvent::UpdatePlayerCurrency);
  EventManager->QueueEvent(ShopUIEvent::ShopWindowOpened);
}

void ShopContext::OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice) {
  MarkPreviousItemsOld();
  previousCategory = choice;
}

void ShopContext::OnCloseShop() {
  MarkPreviousItemsOld();
  previousCategory = nullptr;
  preparedAt = 0;
  UpdateDisabled = true;
  EventManager->FireImmediately(ShopUIEvent::DisableItemButtonAnimation);
}

void ShopContext::MarkPreviousItemsOld() {
  if (!previousCategory || previousCategory->mode != ModeShop) return;
  for (const auto& list : {ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory})
    if (list->Category == previousCategory->category) list->SetAllItemsOld();
}

// --- Articles

Ptr<ShopCategoryContext> ShopContext::GetShopList(ShopItemCategory category) const {
  for (const auto& list : {ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory})
    if (list->Category == ToName(category)) return list;
  return nullptr;
}

template <class Key>
Ptr<ShopItemContext> ShopContext::FindCard(const Key& entityOrTypeId) const {
  for (const auto& list : {ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory})
    if (const auto card = list->GetItem(entityOrTypeId)) return As<ShopItemContext>(card);
  Logger(this).LogDebug("[ShopContext.GetItem] item {0} not found", entityOrTypeId);
  return nullptr;
}

void ShopContext::OnShopItemAdded(int entityId) {
  const auto card = New<ShopItemContext>();
  card->Init(EventManager, EntityManager, entityId);
  const auto list = GetShopList(card->Category);
  if (!list) return Logger(this).LogError("[ShopContext.AddShopItemToShopCategory] Unknown category {0}", card->ShopCategoryString.Get());
  SetUpForPlayer(*card);
  if (!ShopTutorialContext->HintedTypeId.empty()) card->OnEnableHintArrowShopItem(ShopTutorialContext->HintedTypeId);
  list->AddItem(card);
  if (card->Category == ShopItemCategory::Building) EventManager->QueueEvent(ShopEvent::ShopBuildingAdded, card);
}

void ShopContext::OnShopItemUpdated(int entityId) {
  const auto card = FindCard(entityId);
  if (!card) return;
  card->UpdateFromEntity();
  SetUpForPlayer(*card);
  if (card->Category == ShopItemCategory::Building) EventManager->QueueEvent(ShopEvent::ShopBuildingUpdate, card);
}

// The inventory names the types of stored buildings, whose cards may well be hidden already.
void ShopContext::OnShopItemRemoved(const GameEvent& event) {
  const auto& item = event.EventData;
  const auto card = item.Is<int>() ? FindCard(item.As<int>()) : FindCard(item.AsOr<std::string>(""));
  if (card)
    GetShopList(card->Category)->RemoveItem(card->EntityId);
  else if (!item.Is<std::string>())
    Logger(this).LogWarning("[ShopContext.OnShopItemRemoved] Can't find shop item (item is null).");
}

void ShopContext::SetUpForPlayer(ShopItemContext& card) const {
  card.IsCreditsPackage = IsPercentagePack(card.TypeId);
  if (card.IsCreditsPackage || TypeIdComparator::IsREPPackage(card.TypeId)) {
    card.Name = ShopItemTextConverter::GetPackName(card.GetFixedCredits(), card.GetREP());
    card.CreditsPackageText = "Shop." + card.TypeId + ".Description";
  }
  if (const int player = ShopPlayerCurrencyContext->PlayerEntityId) card.CompareWithPlayer(player);
}

// --- Stored items

Ptr<InventoryCategoryContext> ShopContext::GetInventoryList(ShopItemCategory category) const {
  if (category == ShopItemCategory::Consumable) return InventoryConsumableCategory;
  return category == ShopItemCategory::Decoration ? InventoryDecorationCategory : InventoryBuildingCategory;
}

void ShopContext::OnInventoryItemsInitialized(const GameEvent& event) {
  const auto stock = event.CastEventDataAllowNull<Ptr<inventory::ItemsInitializedData>>();
  if (!stock) return;
  for (const int entityId : stock->Items) {
    const auto card = New<inventory::InventoryItemContext>();
    card->Init(EventManager, EntityManager, entityId);
    card->Selected.Add(this, &ShopContext::OnInventorySelectedItem);
    GetInventoryList(card->Category)->AddItem(card);
  }
}

static int CountStored(const CategoryContext& list, std::string_view namePrefix = "") {
  int count = 0;
  for (const auto* card : list.GetPool())
    if (card->Name.Get().starts_with(namePrefix)) count += card->Amount;
  return count;
}

void ShopContext::OnInventoryChanged() {
  auto& tabs = *SelectShopCategoryContext;
  tabs.InventoryBuildingsCount = CountStored(*InventoryBuildingCategory);
  tabs.InventoryDecorationsCount = CountStored(*InventoryDecorationCategory);
  tabs.InventoryConsumablesCount = CountStored(*InventoryConsumableCategory);
  InventoryItemsCount = tabs.InventoryBuildingsCount + tabs.InventoryDecorationsCount + tabs.InventoryConsumablesCount;
  tabs.InventoryItemsCount = InventoryItemsCount.Get();
  if (tabs.InventoryBuildingsCount > 0) tabs.ShowInventoryBuildingButton = true;
  InventoryHasBooster = CountStored(*InventoryConsumableCategory, "Booster") > 0;
  for (const auto& list : {InventoryBuildingCategory, InventoryDecorationCategory, InventoryConsumableCategory}) list->ShowNewItems();
}

void ShopContext::OnInventorySelectedItem(int entityId) {
  const auto category = EntityManager->GetComponent<ItemCategoryComponent>(entityId)->Category;
  const auto item = GetInventoryList(category)->GetItem(entityId);
  if (item->Amount < 1) {
    SelectShopCategoryContext->SetCategory(category);  // fills the list again, without it
  } else if (category != ShopItemCategory::Consumable) {
    if (SelectShopCategoryContext->InRescueBase) EventManager->QueueEvent(ShopAction::PlaceStoredItem, entityId);
  } else if (TypeIdComparator::IsSpecialUnit(item->TypeId)) {
    EventManager->QueueEvent(ShopAction::CloseShop);
    EventManager->QueueEvent(operations::RealTimeOperationEvent::SpecialUnitButtonClicked, item->TypeId);
  } else {
    if (player::GetBoosterFactor() > 1)
      return WindowUtils::ShowErrorDialog("Information.Title", "BoosterMessage.BoosterAlreadyActive", {}, true);
    WindowUtils::ShowInformationDialog("BoosterMessage.Title", "BoosterMessage.Description", NewEvent(InventoryAction::Use, entityId),
                                       ShopItemTextConverter::DescribeBooster(*EntityManager->GetComponent<BoosterComponent>(entityId)),
                                       "BoosterMessage.Activate", "BoosterMessage.Cancel");
  }
}

}  // namespace vantor::shop
