#include "game/Features/AutoMissions/Utils/StartObstacle.h"

#include "game/Features/Units/Utils/UnitUtils.h"

namespace vantor::automissions {

StartObstacle FindStartObstacle(const units::AvailableUnitsComponent& units, const locking::LockedByRescueTeamsComponent& required) {
  const auto& teams = required.RequiredRescueTeams;
  if (!units::UnitUtils::HasPlayerDepotsForUnits(units, teams)) return StartObstacle::NoDepot;
  const auto isOwned = [&](const auto& team) { return units.GetExistingOwnedUnits(team->TypeId) >= team->Count; };
  if (!std::ranges::all_of(teams, isOwned)) return StartObstacle::TooFewUnits;
  if (!units::UnitUtils::HasPlayerAvailableOwnedUnits(units, teams)) return StartObstacle::UnitsAway;
  return required.IsFulfilled ? StartObstacle::None : StartObstacle::NoStreet;
}

}  // namespace vantor::automissions
