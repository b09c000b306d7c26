#pragma once
#include "game/Backend/Data/ServerUpgradeType.h"
#include "game/Core/EntityComponent.h"
#include "game/Core/ServerTime.h"

namespace vantor::research {

// On the research building.
struct ResearchComponent : EntityComponent {
  bool IsActive = false;                // it is neither being built nor upgraded
  int RunningUpgrade = 0;               // the upgrade entity; 0 if none runs
  std::map<std::string, int> Upgrades;  // every upgrade entity by its type
  FIELDS(ResearchComponent, BASE(EntityComponent), IsActive, RunningUpgrade, Upgrades)
};

// What can be researched: a vehicle type or the type of its crew. A vehicle and its crew are always at the same level.
struct UpgradeComponent : EntityComponent {
  std::string TypeId;                      // "F_CAR_LF", "F_PERS_FWM"
  std::vector<std::string> Units;          // the crew's types, then the vehicle's
  int ChildId = 0;                         // another upgrade entity of the group; 0 for none
  std::string RequiredConstructionTypeId;  // the vehicle's depot

  std::vector<int> Levels;  // the level entities: entry i describes level i + 1
  int MaxLevel = 0;
  int NextLevel = 0;              // what the next research reaches; 1 while the player does not have the vehicle
  int64_t FinishedTimestamp = 0;  // server time in milliseconds; 0 if no research runs

  int GetLevel() const { return std::max(0, std::min(NextLevel - 1, MaxLevel)); }
  int GetLevelEntity(int level) const {
    return Levels.empty() ? 0 : Levels[std::clamp<int>(level, 1, std::ssize(Levels)) - 1];
  }  // clamped to the nearest level
  float GetRemainingDuration() const { return static_cast<float>(ServerTime::GetSecondsUntil(FinishedTimestamp)); }
  FIELDS(UpgradeComponent, BASE(EntityComponent), FinishedTimestamp, Levels, MaxLevel, NextLevel, ChildId, RequiredConstructionTypeId,
         TypeId, Units)
};

// On a level entity: what reaching the level takes and gives.
struct UpgradeLevelComponent : EntityComponent {
  int Level = 0;
  int DisplayLevel = 0;  // as the player sees it
  int Cost = 0;          // credits
  int TYPCost = 0;
  int REPCost = 0;
  int Duration = 0;  // seconds
  Ptr<backend::research::ServerUnitSettings> UnitSettings;
  int VisibleAtResearchLevel = 0;  // the research building's level, while the player does not have the vehicle
  int SortIndex = 0;
  FIELDS(UpgradeLevelComponent, BASE(EntityComponent), Cost, TYPCost, REPCost, Duration, Level, DisplayLevel, UnitSettings,
         VisibleAtResearchLevel, KEY(SortIndex, "UpgradeLevelComponent.AttributeSortIndex"))
};

}  // namespace vantor::research
