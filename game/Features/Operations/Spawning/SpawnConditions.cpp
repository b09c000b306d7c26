#include "game/Features/Operations/Spawning/SpawnConditions.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"

namespace vantor::operations {

SpawnConditions::SpawnConditions(Ptr<core::EntityManager> entities, Ptr<rescueteamoverview::RescueTeamOverviewContext> overview,
                                 int hqLevel, int maxHqLevel)
    : entities(std::move(entities)), overview(std::move(overview)), hqLevel(hqLevel), maxHqLevel(maxHqLevel) {
  if (!this->overview)
    Logger(this).LogError("Code | Request of an event failed, RescueTeamOverviewContext wasn't initialized yet or available");
}

SpawnConditions::~SpawnConditions() = default;

std::optional<int> SpawnConditions::GetBuildableSince(const Ptr<Depot>& depot) const {
  if (!depot) return std::nullopt;
  if (depot->EntityId < 1)
    return depot->RequiredConstructionLevel <= hqLevel ? std::optional(depot->RequiredConstructionLevel.Get()) : std::nullopt;

  const auto level = entities->GetComponent<upgrading::ConstructionLevelComponent>(depot->EntityId);
  if (!level || level->GetLevelEntityId() == 0) return std::nullopt;
  const auto lock = entities->GetComponent<locking::LockedByConstructionLevelComponent>(level->GetLevelEntityId());
  return lock && lock->IsFulfilled ? std::optional(lock->RequiredLevel) : std::nullopt;
}

int SpawnConditions::NumberOfIgnoredMissingUnits(const std::string& unitTypeId) const {
  const auto since = GetBuildableSince(overview->GetUnitBuildingInformation(unitTypeId));
  return since && !IsRecent(*since) ? 1 : 0;
}

bool SpawnConditions::IsDepotMissingAtCurrentHQLevel() const {
  return overview && std::ranges::any_of(overview->ConstructionList, [this](const auto& entry) {
           const auto since = GetBuildableSince(entry.second);
           return since && IsRecent(*since);
         });
}

SpawnConditions::Playability SpawnConditions::GetPlayability(int eventEntityId) const {
  if (!overview) return Playability::Playable;
  const auto requirements = entities->GetComponent<locking::LockedByRescueTeamsComponent>(eventEntityId);
  if (!requirements) return Playability::Locked;
  if (requirements->GetRequireRescueTeamsFullfilled()) return Playability::Playable;

  auto playability = Playability::Playable;
  for (const auto& team : requirements->RequiredRescueTeams) {
    const int ignored = NumberOfIgnoredMissingUnits(team->TypeId);
    if (team->Count > overview->GetMaximumCountOfAvailableUnit(team->TypeId) + ignored) return Playability::Locked;
    if (ignored > 0) playability = Playability::WithIgnoredUnits;
  }
  return playability;
}

bool SpawnConditions::IsOneBuildableDepotMissing(const RTEData& candidate, bool depotsMissingAtCurrentHQLevel) const {
  if (!overview || candidate.IsDepotMiniEvent()) return false;
  int missing = 0;
  for (const auto& needed : candidate.ServerData->NeededUnits) {
    const int shortfall = needed.Count - overview->GetMaximumCountOfAvailableUnit(needed.TypeId);
    if (shortfall < 1) continue;
    const auto depot = overview->GetUnitBuildingInformation(needed.TypeId);
    if (shortfall > 1 || !depot) return false;

    if (!depotsMissingAtCurrentHQLevel) {
      // The player has all that this level offers: the event advertises a depot of the next.
      if (hqLevel >= maxHqLevel || depot->RequiredConstructionLevel > hqLevel + 1 || needed.Count != 1) return false;
      ++missing;
    } else {
      const auto since = GetBuildableSince(depot);
      if (!since || (depot->EntityId < 1 && needed.Count != 1)) return false;
      missing += IsRecent(*since);
    }
  }
  return missing == 1;
}

}  // namespace vantor::operations
