#pragma once
#include "game/Features/Research/Data/UnitActionType.h"

namespace vantor::backend::research {

struct ServerForceLevelSettingData : Object {
  bool IsResearchVisible = false;
  std::string Key;  // "Movespeed"
  int Value = 0;
  FIELDS(ServerForceLevelSettingData, KEY(IsResearchVisible, "research_visible"), KEY(Key, "key"), KEY(Value, "value"))
};

// What a unit can do at one research level.
struct ServerUnitSettings : Object {
  std::vector<ServerForceLevelSettingData> Settings;

  int GetValue(const std::string& key) const;  // 0 if it is missing
  bool TryGetAction(vantor::research::UnitActionType key, int& value) const;
  FIELDS(ServerUnitSettings, Settings)
};

struct ServerUpgradeLevel : Object {
  int DisplayLevel = 0;
  int Cost = 0;  // credits
  int TYPCost = 0;
  int REPCost = 0;
  int Duration = 0;  // seconds
  int RequiredResearchLevel = 0;
  ServerUnitSettings UnitSettings;
  int VisibleAtResearchLevel = 0;
  int CallinCost = 0;  // credits for calling the unit into an operation
  float AERewardCrFactor = 0;
  int SortIndex = 0;
  FIELDS(ServerUpgradeLevel, DisplayLevel, Cost, TYPCost, REPCost, Duration, RequiredResearchLevel, UnitSettings, VisibleAtResearchLevel,
         CallinCost, AERewardCrFactor, SortIndex)
};

// A vehicle or a member of its crew, with all its research levels.
struct ServerUpgradeType : Object {
  std::vector<Ptr<ServerUpgradeLevel>> Levels;  // level n is entry n - 1
  std::string RequiredConstructionTypeId;       // the depot that provides the vehicle; may be empty
  std::string TypeId;
  std::vector<std::string> Units;  // the units that the research improves
  FIELDS(ServerUpgradeType, Levels, RequiredConstructionTypeId, TypeId, Units)
};

}  // namespace vantor::backend::research
