#include "game/Features/RealTimeOperations/UI/UnitPool.h"

#include "game/Backend/AutoMissions/AutoEventRegistryData.h"
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::realtimeoperations {

static bool RemoveOneUnit(std::vector<std::string>& pool, const std::string& unitType) {
  const auto found = std::ranges::find(pool, unitType);
  if (found == pool.end()) return false;
  pool.erase(found);
  return true;
}

UnitPool::UnitPool(const operations::OperationData& operation) : extraUnitPool(operation.UnitsPreset) {
  for (const auto& required : operation.RequiredUnits)
    minimalUnitPool.insert(minimalUnitPool.end(), std::max(required->Count, 0), required->TypeId);
  for (const auto& unitType : minimalUnitPool) RemoveOneUnit(extraUnitPool, unitType);
}

void UnitPool::Remove(const std::string& unitType) {
  if (!RemoveOneUnit(minimalUnitPool, unitType)) RemoveOneUnit(extraUnitPool, unitType);
}

}  // namespace vantor::realtimeoperations
