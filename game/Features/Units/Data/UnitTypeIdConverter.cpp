#include "game/Features/Units/Data/UnitTypeIdConverter.h"

#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::units {

std::string UnitTypeIdConverter::ToCarTypeId(const std::string& typeId) {
  for (const auto& unit : UnitTypes::All())
    if (!unit.Vehicle.empty() && typeId.starts_with(unit.Id)) return unit.Vehicle;
  return typeId;
}

std::string UnitTypeIdConverter::ToDepartment(const std::string& typeId) {
  static constexpr std::pair<char, const char*> categories[] = {{'F', "04"}, {'R', "05"}, {'P', "06"}, {'T', "07"}};
  for (const auto& [letter, category] : categories)
    if (typeId.starts_with(letter)) return std::string("VANTOR_HELP_MAINMENU_CATEGORY_") + category;
  return {};
}

}  // namespace vantor::units
