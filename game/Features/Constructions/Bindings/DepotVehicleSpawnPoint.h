#pragma once
#include "engine/Animation/Animator.h"
#include "engine/Binding/Binding.h"

namespace vantor::constructions {

// A parking place before a depot's gate. A vehicle drives out and waits there as long as the depot has one for it.
// The path names the units at home, their type, the depot's level, and whether it is a building site:
// "UnitsInDepot, UnitProvider.UnitTypeId, Level, BuildOrUpgradeInProgress".
class DepotVehicleSpawnPoint : public PathBinding {
 public:
  int Number = 0;  // of the place: how many vehicles come before this one
  float GateDistance = 6;

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(DepotVehicleSpawnPoint, BASE(PathBinding), Number, GateDistance)

 protected:
  void Apply() override;

 private:
  void DriveOut();
  void OnPark();                                          // the player comes back to vehicles that stand there
  void OnResetDepotVehicle(const std::string& unitType);  // except those that were out with him
  Ptr<Animator> FindGate() const;

  std::string vehicle;  // the type of the one that is shown, or nothing
  std::optional<glm::vec3> place;
  float distanceLeft = 0;  // to the place
};

// Lamps at a depot's front: a green one for each vehicle at home, red ones for the others.
// The path names both numbers: "UnitsInDepot, MaxUnitsInDepot".
class DepotStatusLightBinding : public PathBinding {
 public:
  FIELDS(DepotStatusLightBinding, BASE(PathBinding))

 protected:
  void Apply() override;
};

}  // namespace vantor::constructions
