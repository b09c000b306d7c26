#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::research {

// An attribute of a unit.
struct KeyValueContext : Context {
  Property<std::string> Key;
  Property<int> Value, MaxValue, Bonus;
  FIELDS(KeyValueContext, BASE(Context), Key, Value, MaxValue, Bonus)
};

struct UnitSettingsContext : Context {
  Collection<Ptr<KeyValueContext>> Settings;
  FIELDS(UnitSettingsContext, BASE(Context), Settings)
};

class ResearchUpgradeLevelContext : public ui::GameEntityContext {
 public:
  int SortIndex = 0;

  Property<int> DisplayLevel;
  Property<int> Cost, TYPCost, REPCost;
  Property<float> Duration;  // seconds
  Property<bool> IsLocked;
  Property<int> LockData;  // the level of the research building that it needs; 0 for none
  Property<int> VisibleAtResearchLevel;
  Property<Ptr<UnitSettingsContext>> UnitSettings;
  FIELDS(ResearchUpgradeLevelContext, BASE(ui::GameEntityContext), DisplayLevel, Cost, TYPCost, REPCost, Duration, IsLocked, LockData,
         VisibleAtResearchLevel, UnitSettings)
};

// The research of one unit type.
class ResearchUpgradeContext : public ui::GameEntityContext {
 public:
  Property<std::string> TypeId, Image;
  Property<std::string> RequiredConstructionTypeId;
  Property<int> Level, DisplayLevel;
  Property<Ptr<ResearchUpgradeLevelContext>> NextLevel;
  Property<bool> AtMaxLevel, Visible;
  Property<float> RemainingUpgradeDuration;  // seconds
  FIELDS(ResearchUpgradeContext, BASE(ui::GameEntityContext), TypeId, Image, RequiredConstructionTypeId, Level, DisplayLevel, NextLevel,
         AtMaxLevel, Visible, RemainingUpgradeDuration)
};

// The research building.
class ResearchContext : public GameContext {
 public:
  explicit ResearchContext(int entityId = 0) : EntityId(entityId) {}

  int EntityId;

  Property<int> ConstructionLevel;
  Property<bool> IsActive, IsResearchAvailable, WaitingForServerResponse;
  Property<int> Credits, Emeralds, TYP, REP;

  Collection<Ptr<ResearchUpgradeContext>> Upgrades, FilteredUpgrades;
  Property<Ptr<ResearchUpgradeContext>> RunningUpgrade, SelectedUpgrade;
  Property<Ptr<KeyValueContext>> SelectedAttribute;
  Property<bool> F_Filter, T_Filter, P_Filter, R_Filter;  // false for the department that is shown
  FIELDS(ResearchContext, BASE(GameContext), ConstructionLevel, IsActive, IsResearchAvailable, WaitingForServerResponse, Credits, Emeralds,
         TYP, REP, Upgrades, FilteredUpgrades, RunningUpgrade, SelectedUpgrade, SelectedAttribute, F_Filter, T_Filter, P_Filter, R_Filter)
};

}  // namespace vantor::research
