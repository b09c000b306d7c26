/*
 * Runs a table of HQ level, depot level and unit count through SpawnConditions, with a fresh game
 * and a fresh event entity for each row. The event lists what it needs twice, in its server data
 * and in a lock component on its entity. Each row then checks the missing depot, the advertising
 * and the playability together.
 */
#include <gtest/gtest.h>

#include "game/Core/Game.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Spawning/SpawnConditions.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::operations {

// The player has no depot. The event needs units of one type, whose depot opens at some HQ level.
TEST(SpawnConditionsTest, OnlyADepotWithinReachIsAdvertisedAndALongIgnoredOneNoLongerLocks) {
  using enum SpawnConditions::Playability;
  constexpr int maxHqLevel = 12;
  // At HQ level 10 a depot of level 7 no longer counts as missing and one needed unit is ignored,
  // but two still lock. Level 11 is advertised and level 12 is not. At HQ level 12 a depot of
  // level 13 is also one level ahead, yet it lies above maxHqLevel and stays unadvertised.
  const struct {
    int HqLevel, DepotLevel, Units;
    bool IsDepotMissing, IsAdvertised;
    SpawnConditions::Playability Playability;
  } cases[] = {
      {10, 7, 1, false, true, WithIgnoredUnits}, {10, 7, 2, false, false, Locked}, {10, 8, 1, true, true, Locked},
      {10, 8, 2, true, false, Locked},           {10, 11, 1, false, true, Locked}, {10, 12, 1, false, false, Locked},
      {12, 13, 1, false, false, Locked},
  };
  for (const auto& example : cases) {
    SCOPED_TRACE(Format("HQ level {0}, depot at {1}, {2} units", example.HqLevel, example.DepotLevel, example.Units));
    const auto depot = New<SpawnConditions::ConstructionType>();
    depot->UnitTypeId = "F_CAR_DL";
    depot->Levels.emplace_back().RequiredConstructionLevel = example.DepotLevel;

    const auto game = New<core::Game>();
    const RTEData event{.ServerData = New<ServerRealTimeOperation>()};
    event.ServerData->EntityId = game->EntityManager->CreateEntity();
    const auto lock = game->EntityManager->AddComponent<locking::LockedByRescueTeamsComponent>(event.ServerData->EntityId);
    auto& team = *lock->RequiredRescueTeams.emplace_back(New<locking::RescueTeamRequirement>());
    auto& needed = event.ServerData->NeededUnits.emplace_back();
    needed.TypeId = team.TypeId = "F_CAR_DL";
    needed.Count = team.Count = example.Units;

    const SpawnConditions conditions{game->EntityManager, New<units::AvailableUnitsComponent>(), {depot}, example.HqLevel, maxHqLevel};
    EXPECT_EQ(conditions.IsDepotMissingAtCurrentHQLevel(), example.IsDepotMissing);
    // The second argument is the expected value of the row, so a wrong result above does not spill
    // into this check.
    EXPECT_EQ(conditions.IsOneBuildableDepotMissing(event, example.IsDepotMissing), example.IsAdvertised);
    EXPECT_EQ(conditions.GetPlayability(event.ServerData->EntityId), example.Playability);
  }
}

}  // namespace vantor::operations
