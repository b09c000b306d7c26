#pragma once
#include "game/Core/EntityManager.h"
#include "game/Features/Operations/Spawning/RTEData.h"

namespace vantor::realtimeoperations {
class UnitItemBuildingInformation;
}
namespace vantor::rescueteamoverview {
class RescueTeamOverviewContext;
}

namespace vantor::operations {

// Decides, for one request, which events the player's depots can handle. Without an overview of the units, every event counts as playable.
class SpawnConditions {
 public:
  // A depot that the player has left unbuilt for this many HQ levels no longer holds events back.
  static constexpr int IgnoreDepotWithHqDifference = 3;

  enum class Playability { Playable, WithIgnoredUnits, Locked };

  SpawnConditions(Ptr<core::EntityManager> entities, Ptr<rescueteamoverview::RescueTeamOverviewContext> overview, int hqLevel,
                  int maxHqLevel);
  ~SpawnConditions();

  Playability GetPlayability(int eventEntityId) const;
  bool IsDepotMissingAtCurrentHQLevel() const;
  // The event lacks exactly one unit, which a depot within reach would give.
  bool IsOneBuildableDepotMissing(const RTEData& candidate, bool depotsMissingAtCurrentHQLevel) const;

 private:
  using Depot = realtimeoperations::UnitItemBuildingInformation;

  // The HQ level since which the depot could be built or upgraded; nullopt if it cannot be now.
  std::optional<int> GetBuildableSince(const Ptr<Depot>& depot) const;
  bool IsRecent(int buildableSince) const { return buildableSince > hqLevel - IgnoreDepotWithHqDifference; }
  int NumberOfIgnoredMissingUnits(const std::string& unitTypeId) const;

  Ptr<core::EntityManager> entities;
  Ptr<rescueteamoverview::RescueTeamOverviewContext> overview;
  int hqLevel, maxHqLevel;
};

}  // namespace vantor::operations
