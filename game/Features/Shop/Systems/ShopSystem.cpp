#include "game/Features/Shop/Systems/ShopSystem.h"

#include <cmath>

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/KnownContent.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Inventory/Events/InventoryEventData.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Systems/ResearchReminder.h"
#include "game/Features/Shop/Systems/ShopPurchases.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::shop {

using backend::MessageErrorCodes;
using constructions::ConstructionEvent;
using constructions::GetTypeId;
using constructions::UniqueComponent;
using currency::CurrencyComponent;
using locking::LockableComponent;

static constexpr const char* seenItemsKey = "seenShopItems";

void ShopSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(ShopAction::Init, &ShopSystem::OnInit);
  Listen(ShopEvent::CountNewItems, &ShopSystem::OnCountNewItems);
  Listen(ShopUIEvent::ShopItemsSeen, &ShopSystem::OnShopItemSeen);
  Listen(ConstructionEvent::ConstructionTypesInitialized, &ShopSystem::OnConstructionTypesInitialized);
  Listen(ConstructionEvent::ConstructionAdded, &ShopSystem::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &ShopSystem::OnConstructionRemoved);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &ShopSystem::InvalidateAvailability);
  Listen(locking::LockEvent::Unlocked, &ShopSystem::OnUnlocked);
  Listen(inventory::InventoryEvent::ItemUpdated, &ShopSystem::OnInventoryItemAmountChanged);
  Listen(building::BuildAction::BuildConstruction, &ShopSystem::OnBuildConstruction);
  Listen(building::BuildEvent::ConstructionRefused, &ShopSystem::OnConstructionRefused);
  Listen(constructions::ConstructionAction::StoreConstruction, &ShopSystem::OnStoreConstruction);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &ShopSystem::OnVisitingPlayer);
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &ShopSystem::UpdatePacks);
  Listen(hqlevel::HqLevelEvent::MaxCreditsUpdated, &ShopSystem::UpdatePacks);
  parts = {New<ShopPurchases>(this), New<ResearchReminder>(this)};
  for (const auto& part : parts) part->Init();
}

// A whole HQ arrives within one step, and is checked once.
void ShopSystem::UpdateSystem(float seconds) {
  BackendSystem::UpdateSystem(seconds);
  if (isAvailabilityStale) CheckConstructionAvailability();
}

// --- The catalogue

void ShopSystem::OnConstructionTypesInitialized(const Ptr<constructions::ConstructionTypesInitializedData>& data) {
  for (const auto& type : *data->ConstructionTypes) {
    AddItem({.EntityId = CreateShopItem(*EntityManager, *type),
             .TypeId = type->TypeId,
             .IsConstruction = true,
             .HqLevelVisible = type->HqLevelVisible});
  }
  EventManager->QueueEvent(ShopEvent::CountNewItems);
}

void ShopSystem::OnInit() {
  Backend->Shop->FindAll(Then(&ShopSystem::OnShopItemsReceived), Backend->DefaultError(MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void ShopSystem::OnShopItemsReceived(const Ptr<backend::shop::FindAllShopItemsResponseData>& answer) {
  for (const auto& article : answer->Items) {
    const auto picture = ShopItemTextConverter::GetShopItemCombinedSpriteName(article->Id);
    if (!FindItem(article->Id) && backend::KnownContent::IncludesArticle(article->Id, picture))
      AddItem({.EntityId = CreateShopItem(*EntityManager, *article), .TypeId = article->Id});
  }
  UpdatePacks();
  CheckConstructionAvailability();
  EventManager->QueueEvent(ShopEvent::CountNewItems);
  EventManager->QueueEvent(ShopEvent::Initialized);
}

void ShopSystem::AddItem(const ShopItem& item) {
  items.push_back(item);
  EventManager->FireImmediately(ShopEvent::ShopItemAdded, item.EntityId);
}

ShopSystem::ShopItem* ShopSystem::FindItem(const std::string& typeId) {
  const auto found = std::ranges::find(items, typeId, &ShopItem::TypeId);
  return found == items.end() ? nullptr : &*found;
}

ShopSystem::ShopItem* ShopSystem::FindConstruction(const std::string& typeId) {
  auto* item = FindItem(typeId);
  return item && item->IsConstruction ? item : nullptr;
}

int ShopSystem::GetShopItemEntityIdByTypeId(const std::string& typeId) {
  const auto* item = FindItem(typeId);
  return item ? item->EntityId : 0;
}

// --- What is offered

bool ShopSystem::ConstructionIsNotUniqueOrNotBuilt(const ShopItem& item) const {
  return !Get<UniqueComponent>(item)->Unique || item.InstanceCount < 1;
}

bool ShopSystem::ConstructionIsVisible(const ShopItem& item) const { return Backend->HqLevel->GetCurrentHQLevel() >= item.HqLevelVisible; }

void ShopSystem::CheckConstructionAvailability() {
  isAvailabilityStale = false;
  bool hasChanged = std::exchange(wasUnlocked, false);
  for (const auto& item : items) {
    if (!item.IsConstruction) continue;
    const bool isSoldOut = TypeIdComparator::IsAntennaOrStatue(item.TypeId) && Get<UniqueComponent>(item)->HasBeenBought;
    const bool isVisible = ConstructionIsNotUniqueOrNotBuilt(item) && ConstructionIsVisible(item) && !isSoldOut;
    if (std::exchange(Get<ShopItemVisibilityComponent>(item)->Visible, isVisible) != isVisible) {
      EventManager->QueueEvent(isVisible ? EventWith<int>(ShopEvent::ShopItemAdded) : ShopEvent::ShopItemRemoved, item.EntityId);
      hasChanged = true;
    } else if (isVisible) {
      EventManager->QueueEvent(ShopEvent::ShopItemUpdated, item.EntityId);
    }
  }
  if (hasChanged) EventManager->QueueEvent(ShopEvent::CountNewItems);
}

void ShopSystem::OnUnlocked(int entityId) {
  if (std::ranges::count(items, entityId, &ShopItem::EntityId) > 0) wasUnlocked = isAvailabilityStale = true;
}

void ShopSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (visiting::Visit::IsOn) return;
  if (auto* item = FindConstruction(GetTypeId(*EntityManager, data->EntityId))) {
    item->IsBought |= !data->IsTemporary;
    SetInstanceCount(*item, item->InstanceCount + 1);
  }
  InvalidateAvailability();
}

void ShopSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (visiting::Visit::IsOn) return;
  if (auto* item = FindConstruction(GetTypeId(*EntityManager, data->EntityId)))
    SetInstanceCount(*item, std::max(item->InstanceCount - 1, 0));
  InvalidateAvailability();
}

void ShopSystem::SetInstanceCount(ShopItem& item, int count) {
  item.InstanceCount = count;
  Get<InflationComponent>(item)->PlacedItemsAmount = count + item.CopiesElsewhere;
}

void ShopSystem::OnInventoryItemAmountChanged(const Ptr<inventory::ItemUpdateData>& data) {
  const auto* item = FindConstruction(data->TypeId);
  if (!item) return;
  if (data->Amount > 0 && TypeIdComparator::IsAntennaOrStatue(item->TypeId)) MarkAsBought(item->TypeId);
  Get<InflationComponent>(*item)->InventoryItemsAmount = data->Amount;
  EventManager->QueueEvent(ShopEvent::ShopItemUpdated, item->EntityId);
}

void ShopSystem::OnBuildConstruction(const Ptr<building::BuildConstructionData>& data) {
  MarkAsBought(data->TypeId);
  const auto* item = FindItem(data->TypeId);
  if (item && Get<ItemCategoryComponent>(*item)->Category == ShopItemCategory::Building)
    EventManager->QueueEvent(ShopEvent::ItemBought, item->EntityId);
}

void ShopSystem::OnConstructionRefused(const Ptr<core::TypeIdData>& data) { MarkAsBought(data->TypeID, false); }

void ShopSystem::OnStoreConstruction(const Ptr<constructions::StoreConstructionData>& data) {
  const auto typeId = GetTypeId(*EntityManager, data->EntityId);
  Logger(this).LogInfo("Storing {0}, which counts as bought.", typeId);
  MarkAsBought(typeId);
}

void ShopSystem::MarkAsBought(const std::string& typeId, bool isBought) {
  if (const auto* item = FindItem(typeId)) Get<UniqueComponent>(*item)->HasBeenBought = isBought;
  InvalidateAvailability();
}

int ShopSystem::GetPriceInCredits(const std::string& typeId) {
  const auto* item = FindItem(typeId);
  return item ? GetCreditsPrice(*Get<CurrencyComponent>(*item), Get<InflationComponent>(*item), true) : 0;
}

// --- Prices that have risen

// Every copy makes the next one dearer, wherever it was placed.
void ShopSystem::CheckPrice(const std::string& typeId, int agreedCredits, const Ptr<backend::Purchase>& purchase) {
  const auto* item = FindItem(typeId);
  const auto inflation = item ? Get<InflationComponent>(*item) : nullptr;
  if (!inflation || GetSurcharge(*inflation) == 0) return purchase->Agree();
  unchecked.push_back({typeId, agreedCredits, item->InstanceCount + inflation->InventoryItemsAmount - 1, purchase});
  Backend->Constructions->GetHQGetResponseData(Then(&ShopSystem::OnCopiesCounted), purchase->WhenRefused(), false);
}

// One answer will do for all that wait. Otherwise, each piece of a row would wait for the one before.
void ShopSystem::OnCopiesCounted(const Ptr<backend::constructions::HQGetResponseData>& hq) {
  std::map<std::string, int> copies;
  for (const auto& owned : hq->Items) ++copies[owned.Slug];
  for (const auto& [typeId, agreedCredits, copiesBefore, purchase] : std::exchange(unchecked, {})) {
    if (!purchase || !purchase->IsWaiting()) continue;
    auto& item = *FindItem(typeId);
    int& owned = copies[typeId];
    if (Get<CurrencyComponent>(item)->Credits + GetSurcharge(*Get<InflationComponent>(item)) * owned <= agreedCredits) {
      ++owned;
      purchase->Agree();
      continue;
    }
    item.CopiesElsewhere = std::max(item.CopiesElsewhere, owned - copiesBefore);
    SetInstanceCount(item, item.InstanceCount);
    InvalidateAvailability();
    purchase->Refuse(New<backend::ErrorResponseData>(backend::Deed::Dearer, "The player has more of them by now."));
  }
}

// --- What is new

void ShopSystem::OnCountNewItems() {
  Backend->UserRegistry->GetOrDefault<std::vector<int>>(seenItemsKey, Then(&ShopSystem::CountNewItems),
                                                        Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

bool ShopSystem::CanBeNew(const ShopItem& item) const {
  return !item.IsBought && !Get<LockableComponent>(item)->IsLocked && Get<ShopItemVisibilityComponent>(item)->Visible &&
         !TypeIdComparator::IsFreeVerticopter(item.TypeId);
}

void ShopSystem::CountNewItems(const std::vector<int>& seen) {
  using enum ShopItemCategory;
  const auto unannounced = New<List<int>>();
  std::map<ShopItemCategory, int> counts;
  for (const auto& item : items) {
    const int hash = HashTypeId(item.TypeId);
    if (!CanBeNew(item) || std::ranges::find(seen, hash) != seen.end()) continue;
    if (TypeIdComparator::IsHQ(item.TypeId) || TypeIdComparator::IsStreet(item.TypeId) || !TutorialState::Allows(Gate::News)) {
      Logger(this).LogDebug("[ShopSystem.GetSeenShopItemsAndCount] {0} has been seen", item.TypeId);
      unannounced->push_back(hash);
      continue;
    }
    Logger(this).LogDebug("[ShopSystem.GetSeenShopItemsAndCount] {0} is new", item.TypeId);
    EventManager->FireImmediately(ShopEvent::NewItem, item.EntityId);
    ++counts[Get<ItemCategoryComponent>(item)->Category];
  }
  for (const auto category : {Building, Decoration, Consumable, Currency}) {
    auto count = New<ShopItemCountData>();
    count->newItemCount = counts[category];
    count->category = ToName(category);
    EventManager->FireImmediately(ShopEvent::UpdateNewItemsCount, count);
  }
  EventManager->FireImmediately(ShopUIEvent::ShopItemsSeen, unannounced);
}

void ShopSystem::OnShopItemSeen(const Ptr<List<int>>& hashes) {
  Backend->UserRegistry->GetOrDefault<std::vector<int>>(seenItemsKey, Then(&ShopSystem::StoreSeenItems, hashes),
                                                        Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

void ShopSystem::StoreSeenItems(const Ptr<List<int>>& hashes, std::vector<int> seen) {
  const size_t seenBefore = seen.size();
  for (const int hash : *hashes)
    if (std::ranges::find(seen, hash) == seen.end()) seen.push_back(hash);
  if (seen.size() > seenBefore) Backend->UserRegistry->Put(seenItemsKey, seen);
}

// --- The player

// What they give, and cost, depends on the room left for credits.
void ShopSystem::UpdatePacks() {
  const auto owned = player::GetPlayerComponent<CurrencyComponent>();
  for (const auto& item : items) {
    if (!IsPercentagePack(item.TypeId)) continue;
    SetFixedCreditsFromPercentage(item, owned ? owned->Credits : 0);
    EventManager->QueueEvent(ShopEvent::ShopItemUpdated, item.EntityId);
  }
}

// A large pack needs half of the capacity free, a smaller one a tenth, and the one that fills it up any room at all.
static bool IsPackTooLarge(int percentage, int capacity, int room) {
  if (percentage == 100) return room <= 0;
  const float freePercentage = 100.f / static_cast<float>(capacity) * static_cast<float>(room);
  return (percentage >= 50 && freePercentage < 50) || (percentage >= 10 && freePercentage < 10);
}

void ShopSystem::SetFixedCreditsFromPercentage(const ShopItem& item, int currentCredits) {
  const auto pack = Get<ShopCreditsComponent>(item);
  const int capacity = Backend->HqLevel->GetTotalMaxCredits();
  const int room = capacity - currentCredits;
  const bool isLocked = IsPackTooLarge(pack->PercentageCredits, capacity, room);
  const float share = static_cast<float>(capacity) * (static_cast<float>(pack->PercentageCredits) / 100);
  const float credits = isLocked ? share : std::min(share, static_cast<float>(std::max(room, 0)));
  Get<LockableComponent>(item)->IsLocked = isLocked;
  Get<CurrencyComponent>(item)->EMeralds = static_cast<int>(std::ceil(backend::shop::CurrencyUtils::GetEmeraldCosts(*Backend, credits)));
  pack->FixedCredits = static_cast<int>(std::ceil(credits));
}

bool ShopSystem::CanBeBought(const std::string& typeId, int credits) const {
  const auto item = std::ranges::find(items, typeId, &ShopItem::TypeId);
  return item != items.end() && !item->IsBought && ConstructionIsVisible(*item) && !Get<LockableComponent>(*item)->IsLocked &&
         credits >= Get<CurrencyComponent>(*item)->Credits;
}

// The player's own constructions are added again after the visit, and counted again.
void ShopSystem::OnVisitingPlayer() {
  for (auto& item : items) {
    item.CopiesElsewhere = 0;
    SetInstanceCount(item, 0);
  }
}

}  // namespace vantor::shop
