#include "game/Features/RealTimeOperations/Commands/Technical/CmdDefuse.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionDefuse.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdDefuse::FindObstacle(const CommandContext& context) const {
  const auto bomb = As<Bomb>(context.target);
  return bomb && bomb->CanBeDefused() ? FindObstacleOnFoot(context) : Obstacle::Unsuitable;
}

void CmdDefuse::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock(), TargetTyp::T_DEFECT_REPAIRING);
  context.caller->Queue<ActionDefuse>()->Init(context.target);
  Report(OperationHook::OnCmdDefuse, context);
}

}  // namespace vantor::realtimeoperations
