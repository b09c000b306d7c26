#include "game/Features/RealTimeOperations/Game/UnitPool.h"

#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::realtimeoperations {

static bool RemoveOneUnit(std::vector<std::string>& pool, const std::string& unitType) {
  const auto found = std::ranges::find(pool, unitType);
  if (found == pool.end()) return false;
  pool.erase(found);
  return true;
}

static UnitCategory GetCategory(const std::string& unitType) {
  const auto* unit = units::UnitTypes::Find(unitType);
  return unit ? unit->Category : UnitCategory::NONE;
}

UnitPool::UnitPool(const operations::OperationData& operation)
    : extraUnitPool(operation.UnitsPreset),
      room{{UnitCategory::VEHICLE, operation.MaxVehicles},
           {UnitCategory::HELICOPTER, operation.MaxHelicopter},
           {UnitCategory::SHIP, operation.MaxShips},
           {UnitCategory::AIRPLANE, operation.MaxAirplanes}},
      maximum(operation.MaxVehicles + operation.MaxHelicopter + operation.MaxShips + operation.MaxAirplanes) {
  for (const auto& required : operation.RequiredUnits)
    minimalUnitPool.insert(minimalUnitPool.end(), std::max(required->Count, 0), required->TypeId);
  for (const auto& unitType : minimalUnitPool) RemoveOneUnit(extraUnitPool, unitType);
}

// --- Counting. The inventory's helicopters come besides.

void UnitPool::OnUnitCalledIn(const std::string& unitType) {
  if (!RemoveOneUnit(minimalUnitPool, unitType)) RemoveOneUnit(extraUnitPool, unitType);
  Count(unitType, 1);
}

void UnitPool::OnUnitCalledBack(const std::string& unitType) {
  ++returnedUnits[unitType];
  Count(unitType, -1);
}

void UnitPool::Count(const std::string& unitType, int change) {
  if (core::TypeIdComparator::IsSpecialUnit(unitType)) return;
  calledInCount += change;
  room[GetCategory(unitType)] -= change;
}

int UnitPool::GetRoom(UnitCategory category) const {
  const int inAll = maximum - calledInCount;
  const auto limit = room.find(category);
  return limit == room.end() ? inAll : std::min(inAll, limit->second);
}

bool UnitPool::IsFull(const std::string& unitType) const { return GetRoom(GetCategory(unitType)) <= 0; }

// --- The fast alarm

Ptr<automissions::RequestedUnitItemsData> UnitPool::MakeFastAlarm(const std::vector<Ptr<UnitItemContext>>& ownedUnits) const {
  auto alarm = New<automissions::RequestedUnitItemsData>();
  alarm->IsFastAlarm = true;
  for (const auto& unit : ownedUnits) {
    const auto minimal = int(std::ranges::count(minimalUnitPool, unit->Type.Get()));
    const auto extra = int(std::ranges::count(extraUnitPool, unit->Type.Get()));
    if (minimal + extra == 0) continue;
    alarm->AddItem(unit, minimal, extra);
    const auto returned = returnedUnits.find(unit->Type);
    if (returned != returnedUnits.end()) alarm->items.back()->ReturnedCount = returned->second;
  }
  alarm->SortItems();
  return alarm;
}

bool UnitPool::HasRoomFor(const automissions::RequestedUnitItemsData& fastAlarm) const {
  std::map<UnitCategory, int> counts;
  for (const auto& item : fastAlarm.items) counts[GetCategory(item->UnitItem->Type)] += item->GetFastAlarmCount();
  const int inAll = fastAlarm.GetFastAlarmCount();
  return inAll > 0 && inAll <= GetRoom(UnitCategory::NONE) &&
         std::ranges::all_of(counts, [this](const auto& count) { return count.second <= GetRoom(count.first); });
}

}  // namespace vantor::realtimeoperations
