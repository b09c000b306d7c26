#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::units {

// Requests to the unit system.
ENUM(UnitAction, BlockUnits, FreeUnits, GetUnitUpgradeData, GetAERewardFactorData)

ENUM(UnitEvent, ExistingUnitsChanged, AvailableUnitsChanged, LoanUnitsChanged, CheatAvailableUnits, UpdateUnits)

struct BlockUnitsData : Object {
  bool AutoMission = false;  // for automatic missions, not for an operation
  std::map<std::string, int> UnitTypeQuantities;
};

struct FreeUnitsData : Object {
  bool AutoMission = false;
  std::map<std::string, int> UnitTypeQuantities;
};

CARRIES(UnitAction::BlockUnits, Ptr<BlockUnitsData>)
CARRIES(UnitAction::FreeUnits, Ptr<FreeUnitsData>)
CARRIES(UnitAction::GetUnitUpgradeData, std::string)     // unit type id
CARRIES(UnitAction::GetAERewardFactorData, std::string)  // unit type id

CARRIES(UnitEvent::ExistingUnitsChanged, int)
CARRIES(UnitEvent::AvailableUnitsChanged, int)
CARRIES(UnitEvent::LoanUnitsChanged, int)

}  // namespace vantor::units
