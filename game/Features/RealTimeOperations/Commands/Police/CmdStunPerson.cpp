#include "game/Features/RealTimeOperations/Commands/Police/CmdStunPerson.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionStunPerson.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

Obstacle CmdStunPerson::FindObstacle(const CommandContext& context) const {
  return IsAlreadyExecutingActionOnTarget<ActionStunPerson>(context) ? Obstacle::Taken : FindObstacleFromCover(context);
}

void CmdStunPerson::PushActions(const CommandContext& context) const {
  StartWith(context, EquipmentType::EQUIP_NONE);
  TakeCover(context);
  context.caller->Queue<ActionStunPerson>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
