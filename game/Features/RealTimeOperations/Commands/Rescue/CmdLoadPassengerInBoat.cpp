#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdLoadPassengerInBoat::FindObstacle(const CommandContext& context) const {
  const auto person = GetLivingPerson(context);
  if (!person || !person->IsDrowning() || person->IsBHRescueReady) return Obstacle::Unsuitable;
  const auto boat = context.caller ? context.caller->GetPrototype<MedicalDepartment_RB>() : nullptr;
  if (context.caller && (!boat || context.caller->GetPassengerCount() >= boat->InjuredSlots)) return Obstacle::HandsFull;
  return FindObstacleFromStation(context);
}

// A boat that is called to another swimmer lets go of the one whom it is pulling in: the other might drown meanwhile.
void CmdLoadPassengerInBoat::PushActions(const CommandContext& context) const {
  if (context.caller->IsCurrentAction<ActionLoadPassengerInBoat>()) context.caller->ClearActions();
  DriveToStation(*context.caller, context.target->GetPosition());
  context.caller->Queue<ActionLoadPassengerInBoat>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
