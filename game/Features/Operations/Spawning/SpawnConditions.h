#pragma once
#include "game/Backend/ConstructionTypes/ServerConstructionType.h"
#include "game/Core/EntityManager.h"
#include "game/Features/Operations/Spawning/RTEData.h"

namespace vantor::units {
class AvailableUnitsComponent;
}

namespace vantor::operations {

// Decides, for one request, which events the player's depots can handle.
class SpawnConditions {
 public:
  using ConstructionType = backend::constructiontypes::ServerConstructionType;

  // A depot that the player has left unbuilt for this many HQ levels no longer holds events back.
  static constexpr int IgnoreDepotWithHqDifference = 3;

  enum class Playability { Playable, WithIgnoredUnits, Locked };

  Ptr<core::EntityManager> Entities;
  Ptr<units::AvailableUnitsComponent> Units;  // the player's
  std::vector<Ptr<ConstructionType>> ConstructionTypes;
  int HqLevel = 0, MaxHqLevel = 0;

  Playability GetPlayability(int eventEntityId) const;
  bool IsDepotMissingAtCurrentHQLevel() const;
  // The event lacks exactly one unit, which a depot within reach would give.
  bool IsOneBuildableDepotMissing(const RTEData& candidate, bool depotsMissingAtCurrentHQLevel) const;

 private:
  Ptr<ConstructionType> FindDepot(const std::string& unitTypeId) const;  // null if none gives this unit
  // The HQ level since which the depot could be built or upgraded; nullopt if it cannot be now.
  std::optional<int> GetBuildableSince(const ConstructionType& depot) const;
  bool IsRecent(int buildableSince) const { return buildableSince > HqLevel - IgnoreDepotWithHqDifference; }
  int NumberOfIgnoredMissingUnits(const std::string& unitTypeId) const;
};

}  // namespace vantor::operations
