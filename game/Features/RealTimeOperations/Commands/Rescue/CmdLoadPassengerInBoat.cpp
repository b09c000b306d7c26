#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdLoadPassengerInBoat::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().HumanList);
}

bool CmdLoadPassengerInBoat::CheckTarget(const CommandContext& context) const {
  const auto boat = context.caller->GetPrototype<MedicalDepartment_RB>();
  if (!boat || context.caller->GetPassengerCount() >= boat->InjuredSlots) return false;  // it may have filled since the order
  const auto person = GetFreePerson(context);
  return person && person->IsDrowning() && !person->IsBHRescueReady;
}

bool CmdLoadPassengerInBoat::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionLoadPassengerInBoat>(context)) return false;
  if (!DriveToStation(*context.caller, context.target->GetPosition())) return false;
  context.caller->Queue<ActionLoadPassengerInBoat>()->Init(As<Human>(context.target));
  return true;
}

}  // namespace vantor::realtimeoperations
