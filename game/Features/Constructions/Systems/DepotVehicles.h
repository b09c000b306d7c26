#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::constructions {

// Puts the vehicles that were out on an operation back in their depots when the HQ is shown.
class DepotVehicles : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnAddUsedCar(const std::string& unitTypeId) { usedCarList.push_back(unitTypeId); }
  void OnStartRealTimeOperation() { usedCarList.clear(); }
  void OnSpawnVehicles();

  std::vector<std::string> usedCarList;
};

}  // namespace vantor::constructions
