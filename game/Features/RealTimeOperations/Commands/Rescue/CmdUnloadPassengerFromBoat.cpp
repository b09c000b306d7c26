#include "game/Features/RealTimeOperations/Commands/Rescue/CmdUnloadPassengerFromBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromBoat.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

Obstacle CmdUnloadPassengerFromBoat::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  if (caller->GetPassengerCount() == 0) return Obstacle::Unsuitable;
  return caller->HasAction<ActionUnloadPassengerFromBoat>() ? Obstacle::Taken : FindObstacleAtStations(*caller);
}

// Whoever is being pulled in comes along.
void CmdUnloadPassengerFromBoat::PushActions(const CommandContext& context) const {
  DriveToStation(*context.caller, context.caller->GetPosition());
  context.caller->Queue<ActionUnloadPassengerFromBoat>();
}

}  // namespace vantor::realtimeoperations
