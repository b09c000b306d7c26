#pragma once
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"

namespace vantor::automissions {
struct RequestedUnitItemsData;
}
namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

class UnitItemContext;

// The units that an operation expects, and how many it admits.
class UnitPool : public Object {
 public:
  explicit UnitPool(const operations::OperationData& operation);

  // What is still expected, one type id for each unit.
  std::vector<std::string> minimalUnitPool;  // the required ones
  std::vector<std::string> extraUnitPool;    // the rest of its preset

  void OnUnitCalledIn(const std::string& unitType);
  void OnUnitCalledBack(const std::string& unitType);

  int GetMaximum() const { return maximum; }
  int GetCalledInCount() const { return calledInCount; }
  bool IsFull(const std::string& unitType) const;  // no more of its category may come

  // The fast alarm calls whatever is still expected, as far as it is free.
  Ptr<automissions::RequestedUnitItemsData> MakeFastAlarm(const std::vector<Ptr<UnitItemContext>>& ownedUnits) const;
  bool HasRoomFor(const automissions::RequestedUnitItemsData& fastAlarm) const;

 private:
  int GetRoom(UnitCategory category) const;
  void Count(const std::string& unitType, int change);

  std::map<UnitCategory, int> room;  // how many more of each may come
  int maximum = 0, calledInCount = 0;
  std::map<std::string, int> returnedUnits;  // that have gone home, by type
};

}  // namespace vantor::realtimeoperations
