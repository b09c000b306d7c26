#pragma once
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::units {

// The units that a depot gives.
class UnitProviderContext : public ui::GameEntityContext {
 public:
  Property<std::string> UnitTypeId;
  Property<int> UnitCount;

  void Refresh() {
    const auto provider = GetComponent<UnitProviderComponent>();
    if (!provider) return;
    UnitTypeId = provider->UnitTypeId;
    UnitCount = provider->UnitCount;
  }
  FIELDS(UnitProviderContext, BASE(ui::GameEntityContext), UnitTypeId, UnitCount)
};

}  // namespace vantor::units
