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
    int RequestedExtraCount = 0;  // come too if they are free

    ~Item() override;
    int GetFastAlarmCount() const;
    bool HasBlockedMinimalUnits() const;
    bool HasBlockedUnits() const;
  };
  std::vector<Ptr<Item>> items;  // one for each unit type
  bool IsFastAlarm = false;      // the preset, not a single unit

  void AddItem(const Ptr<realtimeoperations::UnitItemContext>& unitItem, int minimalCount, int extraCount);
  void SortItems();  // as the player sees vehicles everywhere
  bool HasBlockedMinimalUnits() const {
    return std::ranges::any_of(items, [](const auto& item) { return item->HasBlockedMinimalUnits(); });
  }
  bool HasBlockedUnits() const {
    return std::ranges::any_of(items, [](const auto& item) { return item->HasBlockedUnits(); });
  }
  int GetFastAlarmCount() const;
  int CalculateCost() const;  // credits
};

}  // namespace vantor::automissions
