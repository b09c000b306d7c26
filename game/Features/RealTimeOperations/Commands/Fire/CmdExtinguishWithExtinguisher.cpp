#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithExtinguisher.h"

#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithExtinguisher.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdExtinguishWithExtinguisher::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && Holds(caller, EquipmentType::EQUIP_EXTINGUISHER);
}

Obstacle CmdExtinguishWithExtinguisher::FindObstacle(const CommandContext& context) const {
  if (!IsBurningTarget(context) || !VantorEnviroment::ExtinguisherAllowed(context.target)) return Obstacle::Unsuitable;
  return IsAlreadyExecutingActionOnTarget<ActionExtinguishWithExtinguisher>(context) ? Obstacle::Taken : FindObstacleOnFoot(context);
}

void CmdExtinguishWithExtinguisher::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock(), TargetTyp::T_BUILDING_TO_EXTINGUISH);
  context.caller->Queue<ActionExtinguishWithExtinguisher>()->Init(context.target, false);
  Report(OperationHook::OnCmdExtinguishObj, context);
}

}  // namespace vantor::realtimeoperations
