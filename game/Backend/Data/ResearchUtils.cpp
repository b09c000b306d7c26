#include "game/Backend/Data/ResearchUtils.h"

namespace vantor::backend::research {

using vantor::research::UnitActionType;

UnitActionType ResearchUtils::StringToUnitAction(const std::string& key) {
  // Two actions have keys of their own, all others are named as their keys.
  if (key == "Movespeed") return UnitActionType::Move;
  if (key == "VitalEnergy") return UnitActionType::MaxVitalEnergy;
  auto action = UnitActionType::None;
  FromName(key, action);
  return action == UnitActionType::Move || action == UnitActionType::MaxVitalEnergy ? UnitActionType::None : action;
}

std::string ResearchUtils::GetUnitActionIconName(const std::string& key) {
  static const std::map<std::string, std::string> names{{"VitalEnergy", "Health"},
                                                        {"ExtinguishRangeExtinguisher", "ExtinguisherRange"},
                                                        {"ExtinguishRangeHose", "extinguishrange"},
                                                        {"ExtinguishStrength", "ExtinguishStrengthMonitor"},
                                                        {"ExtinguishRange", "ExtinguishRangeCannon"}};
  const auto found = names.find(key);
  return found == names.end() ? ToName(StringToUnitAction(key)) : found->second;
}

}  // namespace vantor::backend::research
