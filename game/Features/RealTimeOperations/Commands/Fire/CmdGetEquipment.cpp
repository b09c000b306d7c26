#include "game/Features/RealTimeOperations/Commands/Fire/CmdGetEquipment.h"

#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionDetachHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionGetEquipment.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float CloseToVehiclePlace = 0.5f;  // metres
constexpr float RingMenuDelay = 1;           // seconds after he has the tool
}  // namespace

bool CmdGetEquipment::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return caller->GetSquadType() == SquadType::SQUAD_FIREFIGHTER && As<Human>(caller)->ConnectedCar && !Holds(caller, equipment);
}

// A tool is worth fetching if there is work for it.
Obstacle CmdGetEquipment::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const auto& commands = *GameSession::Instance().GameCommandManager;
  auto least = Obstacle::Unsuitable;
  for (const auto use : uses) least = std::min(least, commands.GetCommandByType(use)->FindLeastObstacle(caller));
  return least;
}

void CmdGetEquipment::PushActions(const CommandContext& context) const {
  const auto firefighter = As<Human>(context.caller);
  StopWork(*firefighter);
  if (glm::distance(firefighter->GetPosition(), firefighter->ConnectedCarHomePosition) > CloseToVehiclePlace)
    firefighter->Queue<ActionGoto>()->InitRetreat(firefighter->ConnectedCarHomePosition, firefighter->ConnectedCarHomeRotation);
  firefighter->Queue<ActionGetEquipment>()->Init(firefighter->ConnectedCar.Lock(), equipment);
  firefighter->Queue<ActionOpenRingMenu>()->Init(RingMenuDelay);
  OperationCamera::Stay();  // the menu opens there again
  if (const auto operation = GameSession::Instance().Operation) operation->OnCmdChangeEquipment(equipment);
}

// Cancelling his work also stops the water. A hose that he is still carrying to its hydrant needs no unscrewing.
void CmdGetEquipment::StopWork(Human& firefighter) {
  const auto hydrant = firefighter.AttachedHydrant.Lock();
  const bool isOnHisWay = firefighter.IsCurrentAction<ActionGoto>();
  firefighter.ClearActions();
  if (!hydrant) return;
  if (isOnHisWay) {
    ActionHydrantInUse::Release(*hydrant, firefighter);
    firefighter.AttachedHydrant = nullptr;
    firefighter.ToggleFireHose(false);
  } else {
    firefighter.Queue<ActionDetachHose>()->Init();
  }
}

}  // namespace vantor::realtimeoperations
