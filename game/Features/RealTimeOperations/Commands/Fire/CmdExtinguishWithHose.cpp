#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithHose.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void CmdExtinguishWithHose::PushActions(const CommandContext& context) const {
  QueueSpraying(context, false);
  Report(OperationHook::OnCmdExtinguishObj, context);
}

}  // namespace vantor::realtimeoperations
