#pragma once
#include <algorithm>

#include "game/Core/EntityComponent.h"

namespace vantor::locking {

// Locked while one of the conditions below, on the same entity, is not fulfilled.
struct LockableComponent : EntityComponent {
  bool IsLocked = false;
  FIELDS(LockableComponent, BASE(EntityComponent), IsLocked)
};

struct LockedByConstructionLevelComponent : EntityComponent {
  std::string ConstructionTypeId;
  bool IsFulfilled = true;
  int RequiredLevel = 0;
  FIELDS(LockedByConstructionLevelComponent, BASE(EntityComponent), ConstructionTypeId, IsFulfilled, RequiredLevel)
};

struct LockedByPlayerLevelComponent : EntityComponent {
  bool IsFulfilled = true;
  int RequiredLevel = 0;
  FIELDS(LockedByPlayerLevelComponent, BASE(EntityComponent), IsFulfilled, RequiredLevel)
};

struct LockedByObjectiveCountComponent : EntityComponent {
  std::string ConstructionTypeId;
  bool IsFulfilled = true;
  std::string RequiredObjectiveType;
  int RequiredObjectiveCount = 0;
  int RemainingObjectiveCount = 0;
  FIELDS(LockedByObjectiveCountComponent, BASE(EntityComponent), ConstructionTypeId, IsFulfilled, RequiredObjectiveType,
         RequiredObjectiveCount, RemainingObjectiveCount)
};

struct RescueTeamRequirement : Object {
  std::string TypeId;  // a unit type
  int Count = 0;
  int Coins = 0, EXP = 0;  // per unit
  bool IsFulfilled = false;
  bool RequireRescueTeamsFullfilled = false;
};

struct LockedByRescueTeamsComponent : EntityComponent {
  bool IsFulfilled = true;
  std::vector<Ptr<RescueTeamRequirement>> RequiredRescueTeams;

  bool GetRequireRescueTeamsFullfilled() const {  // there are enough units, whether or not they can drive out
    return std::ranges::all_of(RequiredRescueTeams, [](const auto& team) { return team->RequireRescueTeamsFullfilled; });
  }
  void sortRescueTeams();  // into the usual order of vehicle types
  FIELDS(LockedByRescueTeamsComponent, BASE(EntityComponent), IsFulfilled, RequiredRescueTeams)
};

struct OperationRequirement : Object {
  std::string OperationName;
  bool IsFulfilled = false;
};

struct LockedByOperationsComponent : EntityComponent {
  bool IsFulfilled = true;
  std::vector<Ptr<OperationRequirement>> RequiredOperations;
  FIELDS(LockedByOperationsComponent, BASE(EntityComponent), IsFulfilled, RequiredOperations)
};

}  // namespace vantor::locking
