#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithHose.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdExtinguishWithHose::PushActions(const CommandContext& context) const {
  if (!QueueSpraying(context, false)) return false;
  Report(OperationHook::OnCmdExtinguishObj, context);
  return true;
}

}  // namespace vantor::realtimeoperations
