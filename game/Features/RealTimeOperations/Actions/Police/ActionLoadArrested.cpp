/*
 * Hands a prisoner over from the officer to a vehicle and decides what the officer does next. Init
 * must run while the officer still carries the prisoner, because it takes him from CarriedPerson.
 * The update waits for a busy vehicle, gives the officer back to the player, boards the prisoner
 * and queues either the way home or the officer's own boarding.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionLoadArrested.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/ActionWaitForCar.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

void ActionLoadArrested::Init(const Ptr<Car>& vehicle) {
  Target = vehicle;
  Arrested = GetOwner<Human>()->CarriedPerson;
}

ActionResult ActionLoadArrested::UpdateAction(float) {
  const auto officer = GetOwner<Human>();
  const auto vehicle = GetTarget<Car>();
  if (vehicle && vehicle->HasAnyActions()) {  // it was sent off at the last moment
    // The wait goes in ahead of this action, which stays unfinished and so checks the vehicle
    // again afterwards.
    officer->Queue<ActionWaitForCar>(AIM_INSERT)->Init(vehicle);
    return AR_CONTINUE;
  }
  // Released before the check below, so that an officer whose prisoner or vehicle is gone can
  // still take commands.
  officer->BlockCommands = false;
  officer->IsSelectable = true;
  if (!Arrested || Arrested->HumanTyp != VantorHumanTyp::EHT_GANGSTER || !vehicle) return AR_DONE;

  const bool isSpecialForces = officer->GetSquadType() == SquadType::SQUAD_SEK;
  Board(*vehicle, isSpecialForces);
  officer->SetAnimatorBool("HasArrested", false);
  // Arrested keeps its own reference, which the report at the end still needs.
  officer->CarriedPerson = nullptr;
  if (isSpecialForces) {
    constexpr float doorTime = .75f;
    officer->Queue<ActionWait>(AIM_INSERT)->Init(doorTime);
    officer->Queue<ActionGoto>()->InitRetreat(officer->ConnectedCarHomePosition, officer->ConnectedCarHomeRotation);
  } else {
    // Takes back the release above, since this officer is about to get in.
    officer->IsSelectable = false;
    officer->Queue<ActionEnterCar>()->Init(vehicle);
  }
  GameSession::Report(OperationHook::OnActionGangsterResolved, officer, Arrested.Lock());
  return AR_DONE;
}

void ActionLoadArrested::Board(Car& vehicle, bool throughRear) const {
  vehicle.SetAnimatorTrigger(throughRear ? "OpenSecondary" : "OpenDoor");
  vehicle.LoadPassenger(Arrested);
  Arrested->GetObject().SetParent(&vehicle.GetObject());
  vehicle.SetAnimatorTrigger(throughRear ? "CloseSecondary" : "CloseDoor");
}

}  // namespace vantor::realtimeoperations
