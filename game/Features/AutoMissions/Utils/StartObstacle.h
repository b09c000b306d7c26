#pragma once
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::automissions {

// Why the player's units can't leave for a mission. Away ones come back; the other obstacles call for a building.
ENUM(StartObstacle, None, NoDepot, TooFewUnits, UnitsAway, NoStreet)

StartObstacle FindStartObstacle(const units::AvailableUnitsComponent& units, const locking::LockedByRescueTeamsComponent& required);

}  // namespace vantor::automissions
