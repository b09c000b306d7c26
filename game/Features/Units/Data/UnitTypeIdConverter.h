#pragma once
#include <string>

namespace vantor::units {

// Derives related ids and text keys from a unit type id such as "F_CAR_RW".
struct UnitTypeIdConverter {
  static std::string ToCarTypeId(const std::string& typeId);  // the vehicle that brings a person; other ids are unchanged
  static std::string ToName(const std::string& typeId) { return "Unit." + typeId; }
  static std::string ToDepartment(const std::string& typeId);  // empty for special units
  static std::string ToDepot(const std::string& typeId) { return "B_DEPOT_" + ToCarTypeId(typeId); }
};

}  // namespace vantor::units
