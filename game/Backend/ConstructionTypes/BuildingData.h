#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::constructiontypes {

struct BuildingBaseData : Object {
  int VehicleInitLevel = 0;
  bool AllowInventory = false;
  bool AllowMultiple = false;
  int HqLevelAvailable = 0;
  int HqLevelVisible = 0;
  std::string Shape;  // lines of "1" for a covered tile
  int ShopPosition = 0;
  std::string TypeId;
  std::string UnitTypeId;
  FIELDS(BuildingBaseData, KEY(VehicleInitLevel, "vehicle_init_level"), KEY(AllowInventory, "allow_inventory"),
         KEY(AllowMultiple, "allow_multiple"), KEY(HqLevelAvailable, "shop_available_from_hq_level"),
         KEY(HqLevelVisible, "shop_visible_from_hq_level"), KEY(Shape, "object_shape"), KEY(ShopPosition, "shop_position"),
         KEY(TypeId, "identifier"), KEY(UnitTypeId, "depot_vehicle_identifier"))
};

struct BuildingLevelData : Object {
  int BuildTime = 0;  // seconds
  int CostCredits = 0;
  int CostTYP = 0;
  int CostREP = 0;
  float CreditsInflation = 0;
  int CostEMeralds = 0;
  int Level = 0;
  int RequiredHqLevel = 0;
  int RequiredPlayerLevel = 0;
  std::string RequiredObjectiveType;
  int RequiredObjectiveCount = 0;
  int UnitCount = 0;
  int CreditsPerHour = 0;
  int MaxCredits = 0;
  FIELDS(BuildingLevelData, KEY(BuildTime, "build_time"), KEY(CostCredits, "cost_cr"), KEY(CostTYP, "cost_typ"), KEY(CostREP, "cost_rep"),
         KEY(CreditsInflation, "cr_inflation"), KEY(CostEMeralds, "cost_em"), Level, KEY(RequiredHqLevel, "requires_hq_level"),
         KEY(RequiredPlayerLevel, "requires_player_level"), KEY(RequiredObjectiveType, "requires_objective_type"),
         KEY(RequiredObjectiveCount, "requires_objective_count"), KEY(UnitCount, "depot_slots"), KEY(CreditsPerHour, "credits_per_hour"),
         KEY(MaxCredits, "max_credits"))
};

struct BuildingDemolitionData : Object {
  bool AllowDemolition = false;
  int DemolishableFromHqLevel = 0;
  int DemolishableFromPlLevel = 0;
  int DemolitionCostCr = 0;
  int DemolitionCostEm = 0;
  int DemolitionCostTYP = 0;
  int DemolitionCostREP = 0;
  int DemolitionTime = 0;  // seconds
  FIELDS(BuildingDemolitionData, KEY(AllowDemolition, "allow_demolition"), KEY(DemolishableFromHqLevel, "demolishable_from_hq_level"),
         KEY(DemolishableFromPlLevel, "demolishable_from_pl_level"), KEY(DemolitionCostCr, "demolition_cost_cr"),
         KEY(DemolitionCostEm, "demolition_cost_em"), KEY(DemolitionCostTYP, "demolition_cost_typ"),
         KEY(DemolitionCostREP, "demolition_cost_rep"), KEY(DemolitionTime, "demolition_time"))
};

// One building type in the game registry, key "buildings".
struct BuildingData : Object {
  BuildingBaseData BaseData;
  BuildingDemolitionData DemolitionData;
  std::vector<BuildingLevelData> Levels;
  FIELDS(BuildingData, KEY(BaseData, "base_data"), KEY(DemolitionData, "demolition"), Levels)
};

}  // namespace vantor::backend::constructiontypes
