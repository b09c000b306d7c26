#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::units {

// The units that a depot gives.
class UnitProviderContext : public ui::GameEntityContext {
 public:
  Property<std::string> UnitTypeId;
  Property<int> UnitCount;
  FIELDS(UnitProviderContext, BASE(ui::GameEntityContext), UnitTypeId, UnitCount)
};

}  // namespace vantor::units
