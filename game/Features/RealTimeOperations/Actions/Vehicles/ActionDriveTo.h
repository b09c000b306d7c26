#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

class Car;
class SquadRetractLogic;

// With the siren on, the patients aboard count as delivered when the drive starts.
enum class Siren { Off, On };

// Drives a unit vehicle along a path, and reserves the path's last waypoint for it. It cannot be selected on the way.
class ActionDriveTo : public Action {
 public:
  using Action::Action;

  void Init(WaypointList path, Siren siren);
  // From wherever the vehicle stands when the drive starts. It ends at once if that is the destination.
  void Init(const Ptr<Waypoint>& destination, Siren siren);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  void ReserveDestination(Car& car) const;
  void DeliverPatients(const Car& car) const;

  WaypointList path;
  Ptr<Waypoint> destination;
  Siren siren = Siren::Off;
  Ref<SquadRetractLogic> squadRetractLogic;
};

}  // namespace vantor::realtimeoperations
