#include "game/Features/RealTimeOperations/Commands/CmdUseMissionObject.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseMissionObject.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdUseMissionObject::FindObstacle(const CommandContext& context) const {
  const auto object = As<SimpleObject>(context.target);
  const auto use = object ? object->ComponentUse : nullptr;
  return object && object->IsUseable && !(use && (use->UseFinished || use->IsUsed)) ? Obstacle::None : Obstacle::Unsuitable;
}

void CmdUseMissionObject::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock());
  context.caller->Queue<ActionUseMissionObject>()->Init(As<SimpleObject>(context.target));
}

}  // namespace vantor::realtimeoperations
