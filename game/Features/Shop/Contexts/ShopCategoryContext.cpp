#include "game/Features/Shop/Contexts/ShopCategoryContext.h"

#include "engine/Core/TextValue.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::shop {

void ShopCategoryContext::SetAllItemsOld() {
  for (auto* card : GetPool<ShopItemContext>()) card->IsNew = false;
}

// Whatever has no price can't be bought, and what gives nothing would be paid for in vain.
static bool IsWorthSelling(const ShopItemContext& card) {
  if (TypeIdComparator::IsCreditsPackage(card.TypeId)) return card.GetFixedCredits() > 0;
  return card.EMeraldsPrice > 0 && (card.GetREP() > 0 || card.Amount > 0 || card.BoostPercent > 0);
}

bool ShopCategoryContext::OnIsValidItemToAdd(const ItemContext& item) const {
  const auto& typeId = item.TypeId;
  if (item.Category == ShopItemCategory::Building && IsInInventory(typeId)) return false;
  if (TypeIdComparator::IsFreeVerticopter(typeId)) return false;
  const auto& card = static_cast<const ShopItemContext&>(item);
  if (item.Category == ShopItemCategory::Currency)
    return (TypeIdComparator::IsCreditsPackage(typeId) || TypeIdComparator::IsREPPackage(typeId)) && IsWorthSelling(card);
  if (item.Category == ShopItemCategory::Consumable && !IsWorthSelling(card)) return false;
  if (TypeIdComparator::IsBooster(typeId) && realtimeoperations::CurrentOperation::IsRunning()) return false;

  if (card.LockReason.Get() != ShopItemContext::FormatLockReason(LockReason::HqLevel)) return true;
  return ParseNumber<int>(card.LockData.Get()).value_or(0) <= shell::GameBehaviour::Instance->GetMaxHQLevel();
}

bool ShopCategoryContext::IsInInventory(const std::string& typeId) const {
  return inventory::InventorySystem::Instance->FindStored(typeId).Amount > 0;
}

void ShopCategoryContext::OnItemShown(ItemContext& item) {
  auto& card = static_cast<ShopItemContext&>(item);
  card.UpdateFromEntity();
  card.ClickedItem = false;
  card.IsEnabled = true;
  if (card.HintArrowItem) HintedItem = Items.GetCount();
}

void ShopCategoryContext::OnChooseCategoryCallback() {
  const auto seen = New<List<int>>();
  for (const auto* card : GetPool<ShopItemContext>())
    if (!card->LockedByProgress) seen->push_back(HashTypeId(card->TypeId));
  EventManager->FireImmediately(ShopUIEvent::ShopItemsSeen, seen);
  EventManager->FireImmediately(ShopEvent::CountNewItems);
}

}  // namespace vantor::shop
