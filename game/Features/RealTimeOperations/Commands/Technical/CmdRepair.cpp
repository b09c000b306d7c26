#include "game/Features/RealTimeOperations/Commands/Technical/CmdRepair.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionRepair.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdRepair::FindObstacle(const CommandContext& context) const {
  const auto object = As<SimpleObject>(context.target);
  if (!object || object->Type != ActorType::AT_OBJECT || !object->IsDefect()) return Obstacle::Unsuitable;
  return object->IsBurning() ? Obstacle::Fire : FindObstacleOnFoot(context);
}

void CmdRepair::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock());
  context.caller->Queue<ActionRepair>()->Init(context.target);
  Report(OperationHook::OnCmdRepair, context);
}

}  // namespace vantor::realtimeoperations
