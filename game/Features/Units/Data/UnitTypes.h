#pragma once
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"

namespace vantor::units {

// What the code must know of a type of unit. Its data, pictures and texts are found by its id.
struct UnitType {
  std::string Id;  // F fire, P police, R rescue, T technical, S special; PERS a person, CAR a vehicle
  realtimeoperations::SquadGroup Department;
  realtimeoperations::SquadType Squad;  // its prototype in operations
  std::string Vehicle;                  // which brings these persons

  // Of vehicles only:
  realtimeoperations::UnitCategory Category{};  // of the places that an operation has
  int Rank = 0;                                 // in the order in which the player sees the depots' vehicles
  std::string DepotSound;                       // when the depot is selected
  glm::vec3 WayOut{};                           // from a depot that has no street
};

// The one table of units.
struct UnitTypes {
  static const std::vector<UnitType>& All();
  static const UnitType* Find(std::string_view id);                  // null for an unknown one
  static const UnitType* Find(realtimeoperations::SquadType squad);  // null for one without a department
  // Also of a shop's packs, which are named after their unit: "S_CAR_LH_05". SG_DEFAULT for anything else.
  static realtimeoperations::SquadGroup GetDepartment(std::string_view id);
  static const UnitType* FindOfDepot(std::string_view constructionId);  // such as "B_DEPOT_F_CAR_RW"; null for other constructions
};

// Each department's units, as its lists show them.
struct VantorPrototypeGroups {
  static const std::vector<std::string> UnitsF, UnitsR, UnitsP, UnitsT;
};

// The order in which the player sees the depots' vehicles.
struct VantorPrototypeSort {
  static const std::vector<std::string> entrance;
  static ptrdiff_t GetPlace(const std::string& unitTypeId);  // other units come last
};

// The departments' prefixes of unit type ids.
struct VantorPrototypeGroupPrefixes {
  static constexpr std::array All{"F_", "R_", "P_", "T_", "S_"};
  static int IndexOf(std::string_view prefix);  // -1 for special units and anything else
};

}  // namespace vantor::units
