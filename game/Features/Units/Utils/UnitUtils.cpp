/*
 * Reads a depot's units from its type's level table and compares the player's units with
 * requirement lists. The functions keep no state and change nothing.
 */
#include "game/Features/Units/Utils/UnitUtils.h"

#include "game/Backend/ConstructionTypes/ServerConstructionType.h"

namespace vantor::units {

int UnitUtils::GetProvidedUnitsForLevel(const ConstructionType& type, int levelIndex) {
  return levelIndex >= 0 && levelIndex < std::ssize(type.Levels) ? type.Levels[levelIndex].UnitCount : 0;
}

// Each level holds its total, not what it adds.
UnitUtils::ProvidedUnits UnitUtils::GetTotalProvidedUnits(const Ptr<ConstructionType>& type, int level) {
  if (!type || type->UnitTypeId.empty()) return {};
  // Levels count from 1 and the table from 0, so level 3 reads entry 2. Level 0 becomes index -1
  // and provides 0 units.
  return {type->UnitTypeId, GetProvidedUnitsForLevel(*type, level - 1)};
}

// Counts only owned units, unlike HasPlayerAvailableUnits. An empty list is met.
bool UnitUtils::HasPlayerAvailableOwnedUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits) {
  return std::ranges::all_of(requiredUnits, [&](const auto& team) { return units.GetAvailableOwnedUnits(team->TypeId) >= team->Count; });
}

bool UnitUtils::HasPlayerAvailableUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits) {
  return GetAllUnavailbleUnits(units, requiredUnits).empty();
}

// Asks for one existing unit per type and ignores the required count.
bool UnitUtils::HasPlayerDepotsForUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits) {
  return std::ranges::all_of(requiredUnits, [&](const auto& team) { return units.GetExistingOwnedUnits(team->TypeId) >= 1; });
}

std::vector<std::string> UnitUtils::GetAllUnavailbleUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits) {
  std::vector<std::string> missing;
  // Entries are checked one by one, so a type listed twice can be returned twice.
  for (const auto& team : requiredUnits)
    if (units.GetAvailableUnits(team->TypeId) < team->Count) missing.push_back(team->TypeId);
  return missing;
}

}  // namespace vantor::units
