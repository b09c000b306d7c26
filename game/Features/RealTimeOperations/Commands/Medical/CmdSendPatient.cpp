#include "game/Features/RealTimeOperations/Commands/Medical/CmdSendPatient.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/ActionWaitForPassengers.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

// The paramedics count as one passenger, so a second one is a patient.
Obstacle CmdSendPatient::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  return caller->GetPassengerCount() > 1 ? Obstacle::None : Obstacle::Unsuitable;
}

void CmdSendPatient::PushActions(const CommandContext& context) const {
  const auto ambulance = context.caller.Lock();
  if (ambulance->Type != ActorType::AT_CAR || !ambulance->Get<SquadRetractLogic>()) {
    Logger<Command>().LogError("Can`t push actions for CmdSendPatient, object '{0}' has missing retractlogic", ambulance->Name);
    return;
  }
  ambulance->Queue<ActionWaitForPassengers>(AIM_NEWLIST)->Init(true);
  Report(OperationHook::OnCmdSendPatient, context);
}

}  // namespace vantor::realtimeoperations
