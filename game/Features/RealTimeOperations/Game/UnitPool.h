#pragma once
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"

namespace vantor::automissions {
struct RequestedUnitItemsData;
}
namespace vantor::operations {
struct OperationData;
}

namespace vantor::realtimeoperations {

class OperationBase;
class UnitItemContext;

// The units that an operation expects, and how many it admits. There is always a place for a kind that is missing.
class UnitPool : public Object {
 public:
  explicit UnitPool(const operations::OperationData& operation);

  // What is still expected, one type id for each unit.
  std::vector<std::string> minimalUnitPool;  // the required ones
  std::vector<std::string> extraUnitPool;    // the rest of its preset

  void OnUnitCalledIn(const std::string& unitType);
  void OnUnitCalledBack(const std::string& unitType);

  // Looks at who can still work, and at what is left to do. True if that changes who may come.
  bool Update(const OperationBase& operation);

  int GetMaximum() const { return maximum; }
  int GetCalledInCount() const { return calledInCount - static_cast<int>(abandoned.size()); }
  bool IsFull(const std::string& unitType) const;                                           // no more of its kind may come
  bool IsMissing(const std::string& unitType) const { return missing.contains(unitType); }  // it is needed, and none is there or coming
  bool IsVital(const std::string& unitType) const { return vital.contains(unitType); }      // nobody else could do its work, either

  // The fast alarm calls whatever is still expected, as far as it is free.
  Ptr<automissions::RequestedUnitItemsData> MakeFastAlarm(const std::vector<Ptr<UnitItemContext>>& ownedUnits) const;
  bool HasRoomFor(const automissions::RequestedUnitItemsData& fastAlarm) const;

 private:
  std::set<std::string> FindVehicles(const OperationBase& operation);
  int GetRoom(UnitCategory category) const;
  bool HasPlacesFor(const std::string& unitType) const;
  void Count(const std::string& unitType, int change);

  const std::map<UnitCategory, int> places;  // how many of each the operation admits
  std::map<UnitCategory, int> room;          // how many more of each may come
  int maximum = 0, calledInCount = 0;
  std::map<std::string, int> returnedUnits;  // that have gone home, by type
  std::map<std::string, int> sentUnits;      // that were called in, by type, also if they have gone home
  std::vector<std::string> abandoned;        // the types of vehicles whose crews are hurt
  std::set<std::string> missing, vital;
};

}  // namespace vantor::realtimeoperations
