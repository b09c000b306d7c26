#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::constructions {

// A parking place before a depot's gate. A vehicle drives out and waits there as long as the depot has one for it.
// The path names the units at home, their type, the depot's level, and whether it is a building site:
// "UnitsInDepot, UnitProvider.UnitTypeId, Level, BuildOrUpgradeInProgress".
class DepotVehicleSpawnPoint : public PathBinding {
 public:
  int Number = 0;  // of the place: how many vehicles come before this one
  float GateDistance = 6;

  void OnUpdate() override;
  FIELDS(DepotVehicleSpawnPoint, BASE(PathBinding), Number, GateDistance)

 protected:
  void Apply() override;

 private:
  std::optional<glm::vec3> place;
  float distanceLeft = 0;  // to the place
  bool isShown = false;
};

}  // namespace vantor::constructions
