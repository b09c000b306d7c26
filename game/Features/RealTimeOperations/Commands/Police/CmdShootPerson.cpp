#include "game/Features/RealTimeOperations/Commands/Police/CmdShootPerson.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionShootPerson.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

Obstacle CmdShootPerson::FindObstacle(const CommandContext& context) const {
  return IsAlreadyExecutingActionOnTarget<ActionShootPerson>(context) ? Obstacle::Taken : FindObstacleFromCover(context);
}

void CmdShootPerson::PushActions(const CommandContext& context) const {
  StartWith(context, EquipmentType::EQUIP_GUN);
  TakeCover(context);
  context.caller->Queue<ActionShootPerson>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
