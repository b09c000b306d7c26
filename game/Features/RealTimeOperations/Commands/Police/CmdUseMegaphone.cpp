#include "game/Features/RealTimeOperations/Commands/Police/CmdUseMegaphone.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionUseMegaphone.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

Obstacle CmdUseMegaphone::FindObstacle(const CommandContext& context) const {
  return GetFreePerson(context, VantorHumanTyp::EHT_GAFFER) ? FindObstacleOnFoot(context) : Obstacle::Unsuitable;
}

void CmdUseMegaphone::PushActions(const CommandContext& context) const {
  StartWith(context, EquipmentType::EQUIP_MEGAPHONE);
  context.caller->Queue<ActionGoto>()->Init(context.target.Lock(), TargetTyp::T_USE_MEGAPHONE);
  context.caller->Queue<ActionUseMegaphone>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
