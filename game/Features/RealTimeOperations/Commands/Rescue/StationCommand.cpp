#include "game/Features/RealTimeOperations/Commands/Rescue/StationCommand.h"

#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

Ptr<Human> StationCommand::GetFreePerson(const CommandContext& context) {
  const auto person = IsTargetNullOrCaller(context) ? nullptr : As<Human>(context.target);
  return person && !person->IsDead() && !person->IgnoredBySquad ? person : nullptr;
}

bool StationCommand::DriveToStation(VantorMobileObject& caller, glm::vec3 position) const {
  const auto logic = caller.Get<SquadRetractLogic>();
  const auto station = logic->FindFreePosition(stations, position);
  if (station && station != logic->CurrentPos) caller.Queue<ActionDriveTo>(AIM_NEWLIST)->Init(station, Siren::Off);
  return bool(station);
}

}  // namespace vantor::realtimeoperations
