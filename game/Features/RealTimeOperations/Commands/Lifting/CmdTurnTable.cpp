#include "game/Features/RealTimeOperations/Commands/Lifting/CmdTurnTable.h"

#include "game/Features/RealTimeOperations/Actions/Lifting/ActionTurnTable.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Commands/Technical/NearestFreeStop.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdTurnTable::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return caller->GetSquadType() == SquadType::SQUAD_DLF; }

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
  const auto ways = ladder->Get<SquadRetractLogic>();
  const auto stop =
      FindNearestFreeStop(ways->GetPositions(WayPointCategories::DLF_POSITION), context.target->GetPosition(), ladder->GetObject());
  if (!stop) return false;
  if (stop != ways->CurrentPos) ladder->Queue<ActionDriveTo>()->Init(ways->GetPath(ways->CurrentPos, stop), false, true);
  ladder->Queue<ActionTurnTable>()->Init(context.target);
  return true;
}

}  // namespace vantor::realtimeoperations
