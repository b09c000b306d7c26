#include "game/Features/RealTimeOperations/Commands/Lifting/CmdTurnTable.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionTurnTable.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdTurnTable::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().HouseList);
}

bool CmdTurnTable::CheckTarget(const CommandContext& context) const {
  const auto house = As<House>(context.target);
  if (!house || house->IsBlockedByGaper() || house->IgnoredBySquad) return false;
  const auto rescue = house->Get<HouseRescuePersonComponent>();
  return rescue && rescue->IsRunningObjectiveDone && !rescue->IsBlockedByDLF && rescue->TrappedHuman && rescue->InitializedAmbientPerson;
}

bool CmdTurnTable::PushActions(const CommandContext& context) const {
  const auto& ladder = context.caller;
  ladder->ClearActions();
  const auto stop = ladder->Get<SquadRetractLogic>()->FindFreePosition(WayPointCategories::DLF_POSITION, context.target->GetPosition());
  if (!stop) return false;
  ladder->Queue<ActionDriveTo>()->Init(stop, Siren::Off);
  ladder->Queue<ActionTurnTable>()->Init(context.target);
  return true;
}

}  // namespace vantor::realtimeoperations
