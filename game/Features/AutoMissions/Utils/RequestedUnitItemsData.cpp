#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"

#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::automissions {

RequestedUnitItemsData::Item::~Item() = default;

int RequestedUnitItemsData::Item::GetCallableUnitCount() const { return UnitItem->CountCallable; }

void RequestedUnitItemsData::AddItem(const Ptr<realtimeoperations::UnitItemContext>& unitItem, int minimalCount, int extraCount) {
  auto found = std::ranges::find(items, unitItem->Type.Get(), [](const auto& item) { return item->UnitItem->Type.Get(); });
  if (found == items.end()) {
    found = items.insert(found, New<Item>());
    (*found)->UnitItem = unitItem;
  }
  (*found)->RequestedMinimalCount += minimalCount;
  (*found)->RequestedExtraCount += extraCount;
}

void RequestedUnitItemsData::SortItems() {
  std::ranges::stable_sort(items, {}, [](const auto& item) { return units::VantorPrototypeSort::GetPlace(item->UnitItem->Type); });
}

int RequestedUnitItemsData::GetFastAlarmCount() const {
  int count = 0;
  for (const auto& item : items) count += item->GetFastAlarmCount();
  return count;
}

int RequestedUnitItemsData::CalculateCost() const {
  int cost = 0;
  for (const auto& item : items) cost += item->UnitItem->UnitCost * item->GetFastAlarmCount();
  return cost;
}

int RequestedUnitItemsData::GetSurcharge() const {
  const int cost = CalculateCost();
  return int(float(cost) * hqlevel::CurrentHqLevelData::GetInstance().QuickScalingFactor) - cost;
}

}  // namespace vantor::automissions
