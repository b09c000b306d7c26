#pragma once
#include "game/Core/Vectors.h"

namespace vantor::units {

// Requests to the unit system. Beside each value stands its data.
ENUM(UnitAction,
     BlockUnits,             // BlockUnitsData
     FreeUnits,              // FreeUnitsData
     GetUnitUpgradeData,     // string: unit type id
     GetAERewardFactorData)  // string: unit type id

// Where nothing else stands, the data is the player's entity id (int).
ENUM(UnitEvent, ExistingUnitsChanged, AvailableUnitsChanged, LoanUnitsChanged,
     CheatAvailableUnits,  // no data
     UpdateUnits)          // no data

struct BlockUnitsData : Object {
  bool AutoMission = false;  // for automatic missions, not for an operation
  std::map<std::string, int> UnitTypeQuantities;
};

struct FreeUnitsData : Object {
  bool AutoMission = false;
  std::map<std::string, int> UnitTypeQuantities;
};

}  // namespace vantor::units
