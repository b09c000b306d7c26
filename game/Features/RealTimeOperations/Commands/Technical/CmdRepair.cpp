#include "game/Features/RealTimeOperations/Commands/Technical/CmdRepair.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionRepair.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdRepair::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().ObjectList);
}

bool CmdRepair::CheckTarget(const CommandContext& context) const {
  const auto object = As<SimpleObject>(context.target);
  return object && object->Type == ActorType::AT_OBJECT && object->IsDefect() && !object->IsBurning() && !object->IgnoredBySquad;
}

bool CmdRepair::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionRepair>(context)) return false;
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock());
  context.caller->Queue<ActionRepair>()->Init(context.target);
  Report(OperationHook::OnCmdRepair, context);
  return true;
}

}  // namespace vantor::realtimeoperations
