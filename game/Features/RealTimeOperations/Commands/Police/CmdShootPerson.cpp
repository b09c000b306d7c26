#include "game/Features/RealTimeOperations/Commands/Police/CmdShootPerson.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionShootPerson.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

Obstacle CmdShootPerson::FindObstacle(const CommandContext& context) const {
  return IsAlreadyExecutingActionOnTarget<ActionShootPerson>(context) ? Obstacle::Taken : FindObstacleFromCover(context);
}

bool CmdShootPerson::PushActions(const CommandContext& context) const {
  if (IsAlreadyExecutingActionOnTarget<ActionShootPerson>(context)) return false;
  StartWith(context, EquipmentType::EQUIP_GUN);
  TakeCover(context);
  context.caller->Queue<ActionShootPerson>()->Init(As<Human>(context.target));
  return true;
}

}  // namespace vantor::realtimeoperations
