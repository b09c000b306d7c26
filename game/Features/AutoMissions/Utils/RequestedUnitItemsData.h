#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {
class UnitItemContext;
}

namespace vantor::automissions {

// The units that an operation asks for, although some of them may be busy.
struct RequestedUnitItemsData : Object {
  struct Item : Object {
    Ptr<realtimeoperations::UnitItemContext> UnitItem;
    int RequestedMinimalCount = 0;
    int RequestedExtraCount = 0;  // also sent if they are free
    int ReturnedCount = 0;        // free again after this operation, which the server doesn't know

    ~Item() override;
    int GetRequestedComboCount() const { return RequestedMinimalCount + RequestedExtraCount; }
    int GetCallableUnitCount() const;
    int GetBlockedUnitCount() const { return std::max(0, GetRequestedComboCount() - GetCallableUnitCount()); }
    int GetFastAlarmCount() const {
      return std::clamp(GetCallableUnitCount() - ReturnedCount, RequestedMinimalCount, GetRequestedComboCount());
    }
    bool HasBlockedMinimalUnits() const { return GetCallableUnitCount() < RequestedMinimalCount; }
    bool HasBlockedUnits() const { return GetBlockedUnitCount() > 0; }
  };
  std::vector<Ptr<Item>> items;  // one for each unit type
  bool IsFastAlarm = false;      // the preset, not a single unit

  void AddItem(const Ptr<realtimeoperations::UnitItemContext>& unitItem, int minimalCount, int extraCount);
  void SortItems();  // into the usual order of vehicle types
  bool HasBlockedMinimalUnits() const {
    return std::ranges::any_of(items, [](const auto& item) { return item->HasBlockedMinimalUnits(); });
  }
  bool HasBlockedUnits() const {
    return std::ranges::any_of(items, [](const auto& item) { return item->HasBlockedUnits(); });
  }
  int GetFastAlarmCount() const;
  int CalculateCost() const;  // credits, as for single calls
  int GetSurcharge() const;   // for calling them all at once
};

}  // namespace vantor::automissions
