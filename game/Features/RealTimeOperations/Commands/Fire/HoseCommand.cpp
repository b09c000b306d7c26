#include "game/Features/RealTimeOperations/Commands/Fire/HoseCommand.h"

#include "game/Features/RealTimeOperations/Actions/Fire/ActionAttachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionDetachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool HoseCommand::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return Command::CheckCaller(caller) && Holds(caller, EquipmentType::EQUIP_FIREHOSE);
}

Obstacle HoseCommand::FindObstacleToHydrant(const CommandContext& context) {
  if (IsAlreadyExecutingActionOnTarget<ActionExtinguishWithHose>(context)) return Obstacle::Taken;
  if (VantorEnviroment::Current().GetFreeHydrant(context.caller, context.target)) return Obstacle::None;
  const auto withExtinguisher = GameSession::Instance().GameCommandManager->GetCommandByType(CommandType::CMD_EXTINGUISH_EXT);
  return withExtinguisher->CheckTarget(context) ? Obstacle::ExtinguisherOnly : Obstacle::NoHydrant;
}

void HoseCommand::QueueSpraying(const CommandContext& context, bool cooling) {
  const auto firefighter = As<Human>(context.caller);
  firefighter->ClearActions();
  QueueWayToHydrant(firefighter, VantorEnviroment::Current().GetFreeHydrant(firefighter, context.target));
  firefighter->Queue<ActionExtinguishWithHose>()->Init(context.target, cooling);
}

void HoseCommand::QueueWayToHydrant(const Ptr<Human>& firefighter, const Ptr<SimpleObject>& hydrant) {
  const bool isAttached = firefighter->AttachedHydrant == hydrant.Get();
  if (firefighter->AttachedHydrant && !isAttached) firefighter->Queue<ActionDetachHose>()->Init();
  firefighter->Queue<ActionGoto>()->InitExactly(hydrant->ActorPosition ? hydrant->ActorPosition->GetPosition() : hydrant->GetPosition());
  if (isAttached) return;
  hydrant->Queue<ActionHydrantInUse>(AIM_NEWLIST)->Init(firefighter);
  firefighter->Queue<ActionAttachHose>()->Init(hydrant);
}

}  // namespace vantor::realtimeoperations
