#include "game/Features/RealTimeOperations/Commands/Rescue/StationCommand.h"

#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

Ptr<Human> StationCommand::GetLivingPerson(const CommandContext& context) {
  const auto person = IsTargetNullOrCaller(context) ? nullptr : As<Human>(context.target);
  return person && !person->IsDead() ? person : nullptr;
}

Obstacle StationCommand::FindObstacleFromStation(const CommandContext& context) const {
  if (context.target->IgnoredBySquad) return Obstacle::Taken;
  return context.caller ? FindObstacleAtStations(*context.caller) : Obstacle::None;
}

Obstacle StationCommand::FindObstacleAtStations(const VantorMobileObject& caller) const {
  const auto ways = caller.Get<SquadRetractLogic>();
  return ways->FindObstacleAt(ways->GetPositions(stations));
}

void StationCommand::DriveToStation(VantorMobileObject& caller, glm::vec3 position) const {
  caller.Queue<ActionDriveTo>()->Init(caller.Get<SquadRetractLogic>()->FindFreePosition(stations, position), Siren::Off);
}

}  // namespace vantor::realtimeoperations
