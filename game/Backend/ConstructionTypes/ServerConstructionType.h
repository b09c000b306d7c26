#pragma once
#include "game/Backend/ConstructionTypes/BuildingData.h"

namespace vantor::backend::constructiontypes {

struct ServerConstructionLevel : Object {
  int Cost = 0;  // credits
  float InflationCost = 0;
  int EmCost = 0;
  int TYPCost = 0;
  int REPCost = 0;
  float Duration = 0;                // seconds
  std::string RequiredConstruction;  // the type whose level gates this one
  int RequiredConstructionLevel = 0;
  int RequiredPlayerLevel = 0;
  std::string RequiredObjectiveType;  // may be empty
  int RequiredObjectiveCount = 0;
  int UnitCount = 0;
  int CreditsBuffer = 0;
  int CreditsPerHour = 0;
  FIELDS(ServerConstructionLevel, Cost, InflationCost, EmCost, TYPCost, REPCost, Duration, RequiredConstruction, RequiredConstructionLevel,
         RequiredPlayerLevel, RequiredObjectiveType, RequiredObjectiveCount, UnitCount, CreditsBuffer, CreditsPerHour)
};

struct ServerConstructionType : Object {
  int VehicleInitLevel = 0;
  bool CanBeStored = false;
  BuildingDemolitionData Demolition;
  int HqLevelVisible = 0;
  std::vector<ServerConstructionLevel> Levels;  // entry i describes level i + 1
  int SortIndex = 0;
  std::vector<Vector2I> Tiles;  // the footprint, relative to the position
  std::string TypeId;
  bool Unique = false;
  std::string UnitTypeId;  // the vehicle it provides; may be empty
  std::vector<std::string> UnlockedFeatures;

  // The credits of a level by its index; 0 if there is no such level.
  int GetCreditsBuffer(int index) const { return HasLevel(index) ? Levels[index].CreditsBuffer : 0; }
  int GetCreditsPerHour(int index) const { return HasLevel(index) ? Levels[index].CreditsPerHour : 0; }
  // The HQ level at which a depot can hold so many vehicles; nullopt if it never does.
  std::optional<int> GetHqLevelFor(int units) const {
    const auto level = std::ranges::find_if(Levels, [=](const auto& candidate) { return candidate.UnitCount >= units; });
    return level == Levels.end() ? std::nullopt : std::optional(level->RequiredConstructionLevel);
  }
  FIELDS(ServerConstructionType, VehicleInitLevel, CanBeStored, Demolition, HqLevelVisible, Levels, SortIndex, Tiles, TypeId, Unique,
         UnitTypeId, UnlockedFeatures)

 private:
  bool HasLevel(int index) const { return index >= 0 && index < static_cast<int>(Levels.size()); }
};

}  // namespace vantor::backend::constructiontypes
