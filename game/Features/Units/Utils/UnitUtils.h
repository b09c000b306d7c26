/*
 * Declares stateless helpers that work on data passed in by the caller, so they need no system or
 * entity manager.
 */
#pragma once
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::backend::constructiontypes {
// A forward declaration is enough here because the type is used only by reference or through Ptr;
// code that reads its members must include its header.
struct ServerConstructionType;
}

namespace vantor::units {

// What depots provide, and whether the player's units meet a list of requirements.
struct UnitUtils {
  using ConstructionType = backend::constructiontypes::ServerConstructionType;
  using Requirements = std::vector<Ptr<locking::RescueTeamRequirement>>;
  // The default value, an empty id with 0 units, means that the construction provides none.
  struct ProvidedUnits {
    std::string UnitTypeId;
    int UnitCount = 0;
  };

  static int GetProvidedUnitsForLevel(const ConstructionType& type, int levelIndex);  // 0 if there is no such level
  static ProvidedUnits GetTotalProvidedUnits(const Ptr<ConstructionType>& type, int level);

  static bool HasPlayerAvailableOwnedUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits);
  static bool HasPlayerAvailableUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits);
  static bool HasPlayerDepotsForUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits);
  // Returns type ids in the order of the requirements, without the missing amounts.
  static std::vector<std::string> GetAllUnavailbleUnits(const AvailableUnitsComponent& units, const Requirements& requiredUnits);
};

}  // namespace vantor::units
