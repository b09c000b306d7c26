#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInHelicopter.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInHelicopter.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromHelicopter.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdLoadPassengerInHelicopter::FindObstacle(const CommandContext& context) const {
  const auto person = GetLivingPerson(context);
  return person && person->IsBHRescueReady && !person->IsDrowning() ? FindObstacleFromStation(context) : Obstacle::Unsuitable;
}

void CmdLoadPassengerInHelicopter::PushActions(const CommandContext& context) const {
  auto& helicopter = *context.caller;
  DriveToStation(helicopter, context.target->GetPosition());
  helicopter.Queue<ActionLoadPassengerInHelicopter>()->Init(As<Human>(context.target));
  helicopter.Queue<ActionDriveTo>()->Init(helicopter.GetHomePosition(), Siren::Off);
  helicopter.Queue<ActionUnloadPassengerFromHelicopter>();
}

}  // namespace vantor::realtimeoperations
