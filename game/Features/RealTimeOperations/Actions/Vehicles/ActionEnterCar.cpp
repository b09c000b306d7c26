#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

void ActionEnterCar::StartAction() { GetOwner<Human>()->BlockCommands = true; }

ActionResult ActionEnterCar::UpdateAction(float) {
  constexpr float openingTime = .75f, enteringTime = .5f;
  const auto vehicle = GetTarget<Car>();
  if (!vehicle) return AR_DONE;
  switch (state) {
    case State::Open:
      MoveDoor(*vehicle, true);
      Owner->Queue<ActionRotate>(AIM_INSERT)->InitTowards(vehicle->GetPosition(), openingTime);
      state = State::Enter;
      return AR_CONTINUE;
    case State::Enter:
      Owner->Queue<ActionWait>(AIM_INSERT)->Init(enteringTime);
      state = State::Close;
      return AR_CONTINUE;
    default:
      MoveDoor(*vehicle, false);
      Report(OperationHook::OnActionEnterCarExecuted);
      return AR_DONE;
  }
}

void ActionEnterCar::MoveDoor(Car& vehicle, bool open) const {
  const auto carried = GetOwner<Human>()->CarriedPerson.Lock();
  if (vehicle.HasRearEntrance() || (carried && carried->HumanTyp == VantorHumanTyp::EHT_GANGSTER))
    vehicle.SetAnimatorTrigger(open ? "OpenSecondary" : "CloseSecondary");
  else if (vehicle.SquadType != SquadType::SQUAD_STW)
    vehicle.SetAnimatorTrigger(open ? "OpenDoor" : "CloseDoor");
  open ? vehicle.playOpenDoorAudio() : vehicle.playCloseDoorAudio();
}

void ActionEnterCar::DeleteAction() {
  GetOwner<Human>()->BlockCommands = false;
  const auto vehicle = GetTarget<Car>();
  if (state != State::Open && vehicle) MoveDoor(*vehicle, false);
}

void ActionEnterCar::FinishAction() {
  if (const auto vehicle = GetTarget<Car>()) vehicle->LoadPassenger(GetOwner<Human>());
}

}  // namespace vantor::realtimeoperations
