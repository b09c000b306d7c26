#pragma once
#include "engine/Animation/Animator.h"
#include "engine/Binding/Binding.h"
#include "game/Features/RealTimeOperations/Data/UnitCategory.h"

namespace vantor::constructions {

// A depot's parking place for vehicles of one category. A vehicle drives out and waits there as long as the depot has one for it. The path
// names the units at home, their type, the depot's level, whether it is a building site, whether it asks for a vehicle, and its entity:
// "UnitsInDepot, UnitProvider.UnitTypeId, Level, BuildOrUpgradeInProgress, SpawnUnit, EntityId".
class DepotVehicleSpawnPoint : public PathBinding {
 public:
  realtimeoperations::UnitCategory Category = realtimeoperations::UnitCategory::VEHICLE;
  int Number = 0;                                         // this place's index among the depot's
  float GateDistance = 6;                                 // 0 for vehicles that leave by no gate
  Ref<DepotVehicleSpawnPoint> VehicleSpawnPointNeighbor;  // whose vehicle drives out first

  bool IsVehicleActive() const { return !vehicle.empty(); }
  glm::vec3 GetVehicleExitPoint() const;
  void DestroyCurrentVehicle();  // the next one drives out, if the depot has one
  void ForceSpawnVehicle();      // shows a vehicle even if the depot has none

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(DepotVehicleSpawnPoint, BASE(PathBinding), Category, Number, GateDistance, VehicleSpawnPointNeighbor)

 protected:
  void Apply() override;

 private:
  enum class State { Parked, Queued, OpeningGate, Driving, ClosingGate };

  void Show(const std::string& type);  // an empty type shows nothing
  void DriveOut();
  void Enter(State next);
  void SetDistanceLeft(float distance);
  void OnPark();  // when the player returns, vehicles are already parked
  void OnSpawnFriendVehicles(bool isVisiting) { return isVisiting ? OnPark() : void(); }
  void OnResetDepotVehicle(const std::string& type);  // except those that were in the operation
  Ptr<Animator> FindGate() const;

  std::string unitType;
  bool hasUnit = false;  // for this place
  std::string vehicle;   // the type shown, or empty
  State state = State::Parked;
  float secondsInState = 0;
  float distanceLeft = 0;  // to the parking place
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
