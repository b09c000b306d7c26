#include "game/Features/Units/Data/UnitTypes.h"

#include <ranges>

namespace vantor::units {

using realtimeoperations::SquadGroup;

const std::vector<UnitType>& UnitTypes::All() {
  using enum SquadGroup;
  using enum realtimeoperations::SquadType;
  using enum realtimeoperations::UnitCategory;
  static const std::vector<UnitType> types{
      {"S_CAR_LH", SG_FIREDEPARTMENT, SQUAD_HELI_FD, "", SPECIAL},
      {"F_PERS_FWM", SG_FIREDEPARTMENT, SQUAD_FIREFIGHTER, "F_CAR_RW"},
      {"F_CAR_RW", SG_FIREDEPARTMENT, SQUAD_RW, "", VEHICLE, 8, "DEPOT_RW_SELECT"},
      {"F_CAR_TL", SG_FIREDEPARTMENT, SQUAD_TLF, "", VEHICLE, 9, "DEPOT_RW_SELECT"},
      {"F_CAR_DL", SG_FIREDEPARTMENT, SQUAD_DLF, "", VEHICLE, 10, "DEPOT_RW_SELECT"},
      {"F_CAR_LB", SG_FIREDEPARTMENT, SQUAD_LB, "", SHIP, 15, "DEPOT_BOAT_SELECT", {2, 0, 98}},
      {"F_CAR_LF", SG_FIREDEPARTMENT, SQUAD_LF, "", AIRPLANE, 1, "DEPOT_LF_SELECT", {2, 20, 98}},

      {"P_PERS_POL", SG_POLICEDEPARTMENT, SQUAD_POLICEMAN, "P_CAR_SW"},
      {"P_PERS_SEK", SG_POLICEDEPARTMENT, SQUAD_SEK, "P_CAR_SEK"},
      {"P_CAR_SW", SG_POLICEDEPARTMENT, SQUAD_STW, "", VEHICLE, 3, "DEPOT_STW_SELECT"},
      {"P_CAR_SEK", SG_POLICEDEPARTMENT, SQUAD_SEKT, "", VEHICLE, 2, "DEPOT_SEK_SELECT"},

      {"S_CAR_RH", SG_MEDICDEPARTMENT, SQUAD_HELI_MD, "", SPECIAL},
      {"R_PERS_DOC", SG_MEDICDEPARTMENT, SQUAD_DOCTOR, "R_CAR_NA"},
      {"R_PERS_SAN", SG_MEDICDEPARTMENT, SQUAD_PARAMEDICS, "R_CAR_RW"},
      {"R_PERS_DOG", SG_MEDICDEPARTMENT, SQUAD_DOG, "R_CAR_SH"},
      {"R_CAR_NA", SG_MEDICDEPARTMENT, SQUAD_NAW, "", VEHICLE, 6, "DEPOT_RTW_SELECT"},
      {"R_CAR_RW", SG_MEDICDEPARTMENT, SQUAD_RTW, "", VEHICLE, 7, "DEPOT_RTW_SELECT"},
      {"R_CAR_RB", SG_MEDICDEPARTMENT, SQUAD_RB, "", SHIP, 14, "DEPOT_BOAT_SELECT", {2, 0, 98}},
      {"R_CAR_SH", SG_MEDICDEPARTMENT, SQUAD_RDT, "", VEHICLE, 5, "DEPOT_RTW_SELECT"},

      {"T_CAR_AW", SG_TECHNICALDEPARTMENT, SQUAD_TOWCAR, "", VEHICLE, 12, "DEPOT_ASF_SELECT"},
      {"T_CAR_KF", SG_TECHNICALDEPARTMENT, SQUAD_CRANE, "", VEHICLE, 11, "DEPOT_ASF_SELECT"},
      {"T_CAR_IG", SG_TECHNICALDEPARTMENT, SQUAD_EN, "", VEHICLE, 4, "DEPOT_ASF_SELECT"},
      {"T_PERS_ING", SG_TECHNICALDEPARTMENT, SQUAD_ENGINEER, "T_CAR_IG"},
      {"T_CAR_BH", SG_TECHNICALDEPARTMENT, SQUAD_BH, "", HELICOPTER, 13, "DEPOT_BH_SELECT", {22, 100, -102}},
  };
  return types;
}

static const UnitType* FindBy(const auto& value, auto member) {
  const auto& all = UnitTypes::All();
  const auto found = std::ranges::find(all, value, member);
  return found == all.end() ? nullptr : &*found;
}

const UnitType* UnitTypes::Find(std::string_view id) { return FindBy(id, &UnitType::Id); }
const UnitType* UnitTypes::Find(realtimeoperations::SquadType squad) { return FindBy(squad, &UnitType::Squad); }

SquadGroup UnitTypes::GetDepartment(std::string_view id) {
  const auto found = std::ranges::find_if(All(), [&](const auto& type) { return id.starts_with(type.Id); });
  return found == All().end() ? SquadGroup::SG_DEFAULT : found->Department;
}

const UnitType* UnitTypes::FindOfDepot(std::string_view constructionId) {
  static constexpr std::string_view prefix = "B_DEPOT_";
  return constructionId.starts_with(prefix) ? Find(constructionId.substr(prefix.size())) : nullptr;
}

// --- Lists that the table makes

static std::vector<std::string> IdsOf(SquadGroup department) {
  std::vector<std::string> ids;
  for (const auto& type : UnitTypes::All())
    if (type.Department == department) ids.push_back(type.Id);
  return ids;
}

const std::vector<std::string> VantorPrototypeGroups::UnitsF = IdsOf(SquadGroup::SG_FIREDEPARTMENT);
const std::vector<std::string> VantorPrototypeGroups::UnitsR = IdsOf(SquadGroup::SG_MEDICDEPARTMENT);
const std::vector<std::string> VantorPrototypeGroups::UnitsP = IdsOf(SquadGroup::SG_POLICEDEPARTMENT);
const std::vector<std::string> VantorPrototypeGroups::UnitsT = IdsOf(SquadGroup::SG_TECHNICALDEPARTMENT);

static std::vector<std::string> SortVehicles() {
  std::map<int, std::string> ids;
  for (const auto& type : UnitTypes::All())
    if (type.Rank) ids.emplace(type.Rank, type.Id);
  const auto sorted = ids | std::views::values;
  return {sorted.begin(), sorted.end()};
}

const std::vector<std::string> VantorPrototypeSort::entrance = SortVehicles();

ptrdiff_t VantorPrototypeSort::GetPlace(const std::string& unitTypeId) {
  return std::ranges::find(entrance, unitTypeId) - entrance.begin();
}

int VantorPrototypeGroupPrefixes::IndexOf(std::string_view prefix) {
  const auto place = std::ranges::find(All, prefix) - All.begin();
  return place < static_cast<ptrdiff_t>(All.size()) - 1 ? static_cast<int>(place) : -1;
}

}  // namespace vantor::units
