#include "game/Features/Operations/Spawning/SpawnConditions.h"

#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::operations {

Ptr<SpawnConditions::ConstructionType> SpawnConditions::FindDepot(const std::string& unitTypeId) const {
  const auto gives = [&](const auto& type) { return type->UnitTypeId == unitTypeId && !type->Levels.empty(); };
  const auto found = std::ranges::find_if(ConstructionTypes, gives);
  return found == ConstructionTypes.end() ? nullptr : *found;
}

std::optional<int> SpawnConditions::GetBuildableSince(const ConstructionType& depot) const {
  const int level = Units->GetDepotLevel(depot.UnitTypeId);
  if (level >= std::ssize(depot.Levels)) return std::nullopt;
  const int requiredHqLevel = depot.Levels[level].RequiredConstructionLevel;
  return requiredHqLevel <= HqLevel ? std::optional(requiredHqLevel) : std::nullopt;
}

int SpawnConditions::NumberOfIgnoredMissingUnits(const std::string& unitTypeId) const {
  const auto depot = FindDepot(unitTypeId);
  const auto since = depot ? GetBuildableSince(*depot) : std::nullopt;
  return since && !IsRecent(*since) ? 1 : 0;
}

bool SpawnConditions::IsDepotMissingAtCurrentHQLevel() const {
  return std::ranges::any_of(ConstructionTypes, [this](const auto& type) {
    const auto since = type->UnitTypeId.empty() ? std::nullopt : GetBuildableSince(*type);
    return since && IsRecent(*since);
  });
}

SpawnConditions::Playability SpawnConditions::GetPlayability(int eventEntityId) const {
  const auto requirements = Entities->GetComponent<locking::LockedByRescueTeamsComponent>(eventEntityId);
  if (!requirements) return Playability::Locked;
  if (requirements->GetRequireRescueTeamsFullfilled()) return Playability::Playable;

  auto playability = Playability::Playable;
  for (const auto& team : requirements->RequiredRescueTeams) {
    const int ignored = NumberOfIgnoredMissingUnits(team->TypeId);
    if (team->Count > Units->GetExistingOwnedUnits(team->TypeId) + ignored) return Playability::Locked;
    if (ignored > 0) playability = Playability::WithIgnoredUnits;
  }
  return playability;
}

bool SpawnConditions::IsOneBuildableDepotMissing(const RTEData& candidate, bool depotsMissingAtCurrentHQLevel) const {
  if (candidate.IsDepotMiniEvent()) return false;
  int missing = 0;
  for (const auto& needed : candidate.ServerData->NeededUnits) {
    const int shortfall = needed.Count - Units->GetExistingOwnedUnits(needed.TypeId);
    if (shortfall < 1) continue;
    const auto depot = FindDepot(needed.TypeId);
    if (shortfall > 1 || !depot) return false;

    if (!depotsMissingAtCurrentHQLevel) {
      // The player has all that this level offers: the event advertises a depot of the next.
      if (HqLevel >= MaxHqLevel || depot->Levels.front().RequiredConstructionLevel > HqLevel + 1 || needed.Count != 1) return false;
      ++missing;
    } else {
      const auto since = GetBuildableSince(*depot);
      if (!since || (Units->GetDepotLevel(needed.TypeId) < 1 && needed.Count != 1)) return false;
      missing += IsRecent(*since);
    }
  }
  return missing == 1;
}

}  // namespace vantor::operations
