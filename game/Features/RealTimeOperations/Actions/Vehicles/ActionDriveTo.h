#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

class Car;
class SquadRetractLogic;

// Drives a unit vehicle along a path, and reserves the path's last waypoint for it.
class ActionDriveTo : public Action {
 public:
  using Action::Action;

  // With the siren, the patients aboard count as delivered when the drive starts.
  void Init(WaypointList path, bool playSirenSfx, bool blockSelection);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  void PrepareVehicle();
  void ReserveDestination(Car& car) const;
  void DeliverPatients(const Car& car) const;

  WaypointList path;
  bool playSirenSfx = false, blockSelection = false;
  Ref<SquadRetractLogic> squadRetractLogic;
};

}  // namespace vantor::realtimeoperations
