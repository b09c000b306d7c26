#include "game/Features/RealTimeOperations/Commands/Fire/HoseCommands.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionAttachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionDetachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool HoseCommand::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  const auto person = As<Human>(caller);
  return person && person->GetSquadType() == SquadType::SQUAD_FIREFIGHTER && person->Equipment == EquipmentType::EQUIP_FIREHOSE;
}

bool HoseCommand::HasHydrant(const CommandContext& context) {
  return bool(VantorEnviroment::Current().GetFreeHydrant(context.caller, context.target));
}

bool HoseCommand::QueueSpraying(const CommandContext& context, bool cooling) {
  const auto firefighter = As<Human>(context.caller);
  if (!firefighter || IsAlreadyExecutingActionOnTarget<ActionExtinguishWithHose>(context)) return false;
  firefighter->ClearActions();
  const auto hydrant = VantorEnviroment::Current().GetFreeHydrant(firefighter, context.target);
  if (!hydrant) {
    Logger<Command>().LogWarning("Can't find any hydrant");
    return false;
  }
  QueueWayToHydrant(firefighter, hydrant);
  firefighter->Queue<ActionExtinguishWithHose>()->Init(context.target, cooling);
  return true;
}

void HoseCommand::QueueWayToHydrant(const Ptr<Human>& firefighter, const Ptr<SimpleObject>& hydrant) {
  const bool isAttached = firefighter->AttachedHydrant == hydrant.Get();
  if (firefighter->AttachedHydrant && !isAttached) firefighter->Queue<ActionDetachHose>()->Init();
  firefighter->Queue<ActionGoto>()->Init(hydrant->ActorPosition ? hydrant->ActorPosition->GetPosition() : hydrant->GetPosition(), true);
  if (isAttached) return;
  hydrant->Queue<ActionHydrantInUse>(AIM_NEWLIST)->Init(firefighter);
  firefighter->Queue<ActionAttachHose>()->Init(hydrant);
}

bool CmdExtinguishWithHose::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().GetBurningObjects());
}

bool CmdExtinguishWithHose::PushActions(const CommandContext& context) const {
  if (!QueueSpraying(context, false)) return false;
  Report(OperationHook::OnCmdExtinguishObj, context);
  return true;
}

// Cooling is offered only when something is threatened, although any object in reach may then be cooled.
bool CmdCoolDownWithHose::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const VantorEnviroment& environment = VantorEnviroment::Current();
  return environment.IsFireActive() && std::ranges::any_of(environment.BaseObjectList, [&](const auto& object) {
           const auto fire = object ? object->template Get<FireComponent>() : nullptr;
           return fire && fire->IsInsideHotRange() && CheckTarget({.caller = caller, .target = fire->Owner});
         });
}

}  // namespace vantor::realtimeoperations
