#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInHelicopter.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInHelicopter.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromHelicopter.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdLoadPassengerInHelicopter::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().HumanList);
}

bool CmdLoadPassengerInHelicopter::CheckTarget(const CommandContext& context) const {
  const auto person = GetFreePerson(context);
  return person && person->IsBHRescueReady && !person->IsDrowning();
}

bool CmdLoadPassengerInHelicopter::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionLoadPassengerInHelicopter>(context)) return false;
  auto& helicopter = *context.caller;
  if (!DriveToStation(helicopter, context.target->GetPosition())) return false;
  helicopter.Queue<ActionLoadPassengerInHelicopter>()->Init(As<Human>(context.target));
  helicopter.Queue<ActionDriveTo>()->Init(helicopter.GetHomePosition(), Siren::Off);
  helicopter.Queue<ActionUnloadPassengerFromHelicopter>();
  return true;
}

}  // namespace vantor::realtimeoperations
