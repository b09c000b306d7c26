#include "game/Features/RealTimeOperations/Commands/Police/CmdSendArrested.h"

#include "game/Features/RealTimeOperations/Actions/ActionWaitForPassengers.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

bool CmdSendArrested::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  return As<Car>(caller) && As<ArrestSquadCarType>(caller->Prototype);
}

// In a patrol car each prisoner has an officer beside him.
Obstacle CmdSendArrested::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const bool hasRoomForPrisoners = CheckCaller(caller) && As<ArrestSquadCarType>(caller->Prototype)->MaxCriminals > 0;
  if (!hasRoomForPrisoners || caller->CriminalList.empty()) return Obstacle::Unsuitable;
  const bool isGuarded = caller->GetSquadType() == SquadType::SQUAD_SEKT || caller->PersonalList.size() == caller->CriminalList.size();
  return isGuarded ? Obstacle::None : Obstacle::Unsuitable;
}

void CmdSendArrested::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionWaitForPassengers>(AIM_NEWLIST)->Init(true);
  for (const auto& prisoner : std::vector(context.caller->CriminalList)) {
    const auto gangster = prisoner->Get<GangsterComponent>();
    if (!gangster || gangster->GangsterTyp == GangsterTyp::THUG)
      BehaviourEventHubs::Report(PersonArrestBehaviourEvent::GetArrested, prisoner.Lock());
    else if (gangster->GangsterTyp == GangsterTyp::TERRORIST)
      BehaviourEventHubs::Report(TerroristBehaviourEvent::GetArrested, prisoner.Lock());
  }
  Report(OperationHook::OnCmdSendArrested, context);
}

}  // namespace vantor::realtimeoperations
