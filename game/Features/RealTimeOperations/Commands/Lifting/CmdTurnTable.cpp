#include "game/Features/RealTimeOperations/Commands/Lifting/CmdTurnTable.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionTurnTable.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdTurnTable::FindObstacle(const CommandContext& context) const {
  const auto house = As<House>(context.target);
  const auto rescue = house ? house->Get<HouseRescuePersonComponent>() : nullptr;
  if (!rescue || !rescue->IsRunningObjectiveDone || !rescue->TrappedHuman || !rescue->InitializedAmbientPerson) return Obstacle::Unsuitable;
  if (house->IsBlockedByGaper()) return Obstacle::Onlookers;
  if (house->IgnoredBySquad || rescue->IsBlockedByDLF) return Obstacle::Taken;
  if (!context.caller) return Obstacle::None;
  const auto ways = context.caller->Get<SquadRetractLogic>();
  return ways->FindObstacleAt(ways->GetPositions(WayPointCategories::DLF_POSITION));
}

void CmdTurnTable::PushActions(const CommandContext& context) const {
  const auto& ladder = context.caller;
  const auto stop = ladder->Get<SquadRetractLogic>()->FindFreePosition(WayPointCategories::DLF_POSITION, context.target->GetPosition());
  ladder->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(stop, Siren::Off);
  ladder->Queue<ActionTurnTable>()->Init(context.target);
}

}  // namespace vantor::realtimeoperations
