#include "game/Features/RealTimeOperations/Commands/Lifting/CmdTurnTable.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionTurnTable.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static Ptr<Waypoint> FindLadderStop(const CommandContext& context) {
  return context.caller->Get<SquadRetractLogic>()->FindFreePosition(WayPointCategories::DLF_POSITION, context.target->GetPosition());
}

Obstacle CmdTurnTable::FindObstacle(const CommandContext& context) const {
  const auto house = As<House>(context.target);
  const auto rescue = house ? house->Get<HouseRescuePersonComponent>() : nullptr;
  if (!rescue || !rescue->IsRunningObjectiveDone || !rescue->TrappedHuman || !rescue->InitializedAmbientPerson) return Obstacle::Unsuitable;
  if (house->IsBlockedByGaper()) return Obstacle::Onlookers;
  if (house->IgnoredBySquad || rescue->IsBlockedByDLF) return Obstacle::Taken;
  return !context.caller || FindLadderStop(context) ? Obstacle::None : Obstacle::NoStop;
}

bool CmdTurnTable::PushActions(const CommandContext& context) const {
  const auto& ladder = context.caller;
  ladder->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(FindLadderStop(context), Siren::Off);
  ladder->Queue<ActionTurnTable>()->Init(context.target);
  return true;
}

}  // namespace vantor::realtimeoperations
