#include "game/Features/RealTimeOperations/Game/UnitPool.h"

#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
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
      places{{UnitCategory::VEHICLE, operation.MaxVehicles},
             {UnitCategory::HELICOPTER, operation.MaxHelicopter},
             {UnitCategory::SHIP, operation.MaxShips},
             {UnitCategory::AIRPLANE, operation.MaxAirplanes}},
      room(places),
      maximum(operation.MaxVehicles + operation.MaxHelicopter + operation.MaxShips + operation.MaxAirplanes) {
  for (const auto& required : operation.RequiredUnits)
    minimalUnitPool.insert(minimalUnitPool.end(), std::max(required->Count, 0), required->TypeId);
  for (const auto& unitType : minimalUnitPool) RemoveOneUnit(extraUnitPool, unitType);
}

// --- Counting. The inventory's helicopters come besides.

void UnitPool::OnUnitCalledIn(const std::string& unitType) {
  if (!RemoveOneUnit(minimalUnitPool, unitType)) RemoveOneUnit(extraUnitPool, unitType);
  ++sentUnits[unitType];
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
  const int inAll = maximum - GetCalledInCount();
  const auto limit = room.find(category);
  const auto left = std::ranges::count(abandoned, category, GetCategory);
  return limit == room.end() ? inAll : std::min(inAll, limit->second + static_cast<int>(left));
}

bool UnitPool::IsFull(const std::string& unitType) const { return GetRoom(GetCategory(unitType)) <= 0 && !IsMissing(unitType); }

// --- Who is missing

// Its crew was hurt, and it only stands there.
static bool IsAbandoned(const Car& vehicle) {
  const auto canWork = [](const Ref<Human>& member) { return member && !member->IsDown(); };
  return !vehicle.StartPersonal.empty() && vehicle.GetPassengerCount() == 0 && !vehicle.InitialPassengerList.empty() &&
         std::ranges::none_of(vehicle.InitialPassengerList, canWork);
}

// The vehicles that bring somebody for an order.
static std::vector<std::string> GetVehiclesFor(const Objective& objective, CommandType order) {
  std::vector<std::string> vehicles;
  for (const auto squad : objective.GetUnitsFor(order))
    if (const auto* unit = units::UnitTypes::Find(squad)) vehicles.push_back(unit->Vehicle.empty() ? unit->Id : unit->Vehicle);
  return vehicles;
}

bool UnitPool::Update(const OperationBase& operation) {
  const auto before = std::pair(abandoned, missing);
  abandoned.clear();
  missing.clear();
  vital.clear();
  const auto there = FindVehicles(operation);
  const auto isThere = [&](const std::string& vehicle) { return there.contains(vehicle); };
  for (const auto& objective : operation.GetObjectives()) {
    if (objective->IsFullfilled()) continue;
    const bool hasOtherMeans = objective->GetDefinition() == ObjectivesKind::ObjectFire;
    for (const auto order : objective->GetCommands()) {
      const auto vehicles = GetVehiclesFor(*objective, order);
      if (vehicles.empty() || !HasPlacesFor(vehicles.front()) || std::ranges::any_of(vehicles, isThere)) continue;
      missing.insert(vehicles.front());
      if (!hasOtherMeans) vital.insert(vehicles.front());
    }
  }
  for (const auto& required : operation.OperationData->RequiredUnits)
    if (!isThere(required->TypeId)) missing.insert(required->TypeId);
  return before != std::pair(abandoned, missing);
}

// The types of those that can work, or are on their way.
std::set<std::string> UnitPool::FindVehicles(const OperationBase& operation) {
  std::set<std::string> vehicles;
  for (const auto& car : VantorEnviroment::Current().CarList) {
    if (!car || !car->IsSquad()) continue;
    if (IsAbandoned(*car))
      abandoned.push_back(car->Prototype->Slug);
    else
      vehicles.insert(car->Prototype->Slug);
  }
  for (const auto& [unitType, count] : sentUnits) {
    const auto arrived = operation.CalledUnits.find(unitType);
    if (arrived == operation.CalledUnits.end() || arrived->second < count) vehicles.insert(unitType);
  }
  return vehicles;
}

bool UnitPool::HasPlacesFor(const std::string& unitType) const {
  const auto limit = places.find(GetCategory(unitType));
  return limit != places.end() && limit->second > 0;
}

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
