#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::research {

// An attribute of a unit: what it is now, what the next level adds, and what it is at the last level.
struct KeyValueContext : Context {
  Property<std::string> Key;
  Property<int> Value, MaxValue, Bonus;
  FIELDS(KeyValueContext, BASE(Context), Key, Value, MaxValue, Bonus)
};

}  // namespace vantor::research
