#pragma once
#include "game/Features/Research/Data/UnitActionType.h"

namespace vantor::backend::research {

// What the server's setting keys stand for.
struct ResearchUtils {
  static vantor::research::UnitActionType StringToUnitAction(const std::string& key);  // None for an unknown key
  static std::string GetUnitActionIconName(const std::string& key);
};

}  // namespace vantor::backend::research
