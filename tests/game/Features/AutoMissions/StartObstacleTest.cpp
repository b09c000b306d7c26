#include <gtest/gtest.h>

#include "game/Features/AutoMissions/Utils/StartObstacle.h"

namespace vantor::automissions {

TEST(StartObstacleTest, WaitingHelpsOnlyIfThePlayerOwnsEnough) {
  const struct {
    int Owned, OnErrands;
    bool HasStreet;
    StartObstacle Expected;
  } cases[]{{0, 0, true, StartObstacle::NoDepot},    {1, 0, true, StartObstacle::TooFewUnits}, {1, 1, false, StartObstacle::TooFewUnits},
            {2, 1, false, StartObstacle::UnitsAway}, {2, 0, false, StartObstacle::NoStreet},   {2, 0, true, StartObstacle::None}};
  for (const auto& [owned, onErrands, hasStreet, expected] : cases) {
    units::AvailableUnitsComponent units;
    units.SetExistingOwnedUnits("R_CAR_RW", owned);
    units.SetExistingBorrowedUnits("R_CAR_RW", 5);  // others' units don't run errands
    units.SetBlockedUnitsByAutoMission("R_CAR_RW", onErrands);
    locking::LockedByRescueTeamsComponent required;
    const auto team = required.RequiredRescueTeams.emplace_back(New<locking::RescueTeamRequirement>());
    team->TypeId = "R_CAR_RW";
    team->Count = 2;
    required.IsFulfilled = hasStreet;
    EXPECT_EQ(FindStartObstacle(units, required), expected) << owned << " owned, " << onErrands << " away";
  }
}

}  // namespace vantor::automissions
