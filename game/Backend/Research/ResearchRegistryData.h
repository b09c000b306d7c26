#pragma once
#include "game/Backend/Data/ServerUpgradeType.h"

namespace vantor::backend::research {

struct ServerUpgradeUnitData : Object {
  std::string Identifier;
  FIELDS(ServerUpgradeUnitData, KEY(Identifier, "identifier"))
};

// A vehicle with its crew in the game registry's "vehicles".
struct ServerUpgradeData : Object {
  std::string Identifier;
  std::vector<ServerUpgradeUnitData> Units;
  FIELDS(ServerUpgradeData, KEY(Identifier, "identifier"), KEY(Units, "personnel"))
};

struct ServerForceLevelData : Object {
  int AvailableFromDevLevel = 0;
  float AERewardCrFactor = 0;
  int BuildTime = 0;  // seconds
  int CostCredits = 0;
  int CostTYP = 0;
  int CostREP = 0;
  int Level = 0;
  int VisibleFromDevLevel = 0;
  int CallinCost = 0;
  std::vector<ServerForceLevelSettingData> Settings;
  int ShopPosition = 0;
  int DisplayLevel = 0;
  FIELDS(ServerForceLevelData, KEY(AvailableFromDevLevel, "shop_available_from_dev_level"), KEY(AERewardCrFactor, "ae_reward_cr_factor"),
         KEY(BuildTime, "build_time"), KEY(CostCredits, "cost_cr"), KEY(CostTYP, "cost_typ"), KEY(CostREP, "cost_rep"), KEY(Level, "level"),
         KEY(VisibleFromDevLevel, "shop_visible_from_dev_level"), KEY(CallinCost, "calling_cost_cr"), KEY(Settings, "settings"),
         KEY(ShopPosition, "shop_position"), KEY(DisplayLevel, "display_level"))
};

// A unit with its research levels in the game registry's "forces".
struct ServerForcesData : Object {
  std::string Identifier;
  std::vector<ServerForceLevelData> Levels;
  FIELDS(ServerForcesData, KEY(Identifier, "identifier"), KEY(Levels, "levels"))
};

struct PersonalInfo : Object {
  int Eta = 0;  // seconds
  std::string Identifier;
  int Level = 0;
  int UpgradeScheduled = 0;

  bool IsUpgradeScheduled() const { return UpgradeScheduled != 0 && Eta > 0; }
  FIELDS(PersonalInfo, KEY(Eta, "eta"), KEY(Identifier, "identifier"), KEY(Level, "level"), KEY(UpgradeScheduled, "upgrade_scheduled"))
};

// A vehicle of the player's depots, as "hq/units" lists it.
struct ServerUnitData : Object {
  std::vector<PersonalInfo> Personal;
  int BusyUnits = 0;
  int DepotSlots = 0;
  int Eta = 0;  // seconds
  std::string Identifier;
  int UpgradeScheduled = 0;
  int VehicleLevel = 0;

  bool IsUpgradeScheduled() const { return UpgradeScheduled != 0 || Eta > 0; }
  FIELDS(ServerUnitData, KEY(Personal, "personnel"), KEY(BusyUnits, "busy_units"), KEY(DepotSlots, "depot_slots"), KEY(Eta, "eta"),
         KEY(Identifier, "depot_vehicle_identifier"), KEY(UpgradeScheduled, "upgrade_scheduled"), KEY(VehicleLevel, "vehicle_level"))
};

}  // namespace vantor::backend::research
