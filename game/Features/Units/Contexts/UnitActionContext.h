#pragma once
#include "game/Features/Research/Contexts/KeyValueContext.h"

namespace vantor::units {

// An attribute of a unit type, as its card shows it.
struct UnitActionContext : research::KeyValueContext {
  Property<std::string> ActionId, Icon;
  Property<float> ActionPercentage, ActionBasicValue, ActionValueDifference;
  FIELDS(UnitActionContext, BASE(research::KeyValueContext), ActionId, Icon, ActionPercentage, ActionBasicValue, ActionValueDifference)
};

}  // namespace vantor::units
