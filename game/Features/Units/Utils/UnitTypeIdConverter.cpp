/*
 * Maps unit type ids to related ids by their beginnings, using fixed tables and no state.
 */
#include "game/Features/Units/Utils/UnitTypeIdConverter.h"

#include <utility>

namespace vantor::units {

std::string UnitTypeIdConverter::ToCarTypeId(const std::string& typeId) {
  // Only the prefix has to match, and any suffix is dropped: "F_PERS_FWM_2" gives "F_CAR_RW".
  static constexpr std::pair<const char*, const char*> cars[] = {
      {"F_PERS_FWM", "F_CAR_RW"}, {"R_PERS_DOC", "R_CAR_NA"},  {"R_PERS_SAN", "R_CAR_RW"}, {"T_PERS_ING", "T_CAR_IG"},
      {"P_PERS_POL", "P_CAR_SW"}, {"P_PERS_SEK", "P_CAR_SEK"}, {"R_PERS_DOG", "R_CAR_SH"}};
  for (const auto& [person, car] : cars)
    if (typeId.starts_with(person)) return car;
  // Ids outside the table, such as those of cars, come back unchanged.
  return typeId;
}

std::string UnitTypeIdConverter::ToDepartment(const std::string& typeId) {
  static constexpr std::pair<char, const char*> categories[] = {{'F', "04"}, {'R', "05"}, {'P', "06"}, {'T', "07"}};
  for (const auto& [letter, category] : categories)
    if (typeId.starts_with(letter)) return std::string("VANTOR_HELP_MAINMENU_CATEGORY_") + category;
  // An id with another first letter, or an empty one, gives an empty string.
  return {};
}

}  // namespace vantor::units
