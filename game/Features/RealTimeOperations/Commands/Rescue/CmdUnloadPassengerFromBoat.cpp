#include "game/Features/RealTimeOperations/Commands/Rescue/CmdUnloadPassengerFromBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromBoat.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

bool CmdUnloadPassengerFromBoat::CheckActive(const Ptr<VantorMobileObject>& caller) const { return caller->GetPassengerCount() > 0; }

bool CmdUnloadPassengerFromBoat::PushActions(const CommandContext& context) const {
  if (!DriveToStation(*context.caller, context.caller->GetPosition())) return false;
  context.caller->Queue<ActionUnloadPassengerFromBoat>();
  return true;
}

}  // namespace vantor::realtimeoperations
