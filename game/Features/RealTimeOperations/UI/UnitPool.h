#pragma once
#include "engine/Core/Core.h"

namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

// The units that an operation still expects, one type id for each unit.
struct UnitPool : Object {
  UnitPool() = default;
  explicit UnitPool(const operations::OperationData& operation);

  std::vector<std::string> minimalUnitPool;  // the required ones
  std::vector<std::string> extraUnitPool;    // the rest of its preset

  std::map<std::string, int> returnedUnits;  // that have gone home, by type

  void Remove(const std::string& unitType);  // a required unit before an extra one
};

}  // namespace vantor::realtimeoperations
