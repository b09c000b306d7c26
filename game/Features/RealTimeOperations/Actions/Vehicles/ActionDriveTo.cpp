#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HealthComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

void ActionDriveTo::Init(WaypointList newPath, Siren newSiren) {
  path = std::move(newPath);
  siren = newSiren;
}

void ActionDriveTo::Init(const Ptr<Waypoint>& newDestination, Siren newSiren) {
  destination = newDestination;
  siren = newSiren;
}

void ActionDriveTo::StartAction() {
  const auto car = GetOwner<Car>();
  if (!car) return Logger(this).LogError("Only human, cars and aircrafts can perform the goto action");
  squadRetractLogic = car->Get<SquadRetractLogic>();
  if (!squadRetractLogic)
    return Logger(this).LogError("ActionDriveTo has no squadRetractLogic inside {0}. Can´t start driveTo.", car->Name);
  ReturnDONE = destination && destination == squadRetractLogic->CurrentPos;
  if (ReturnDONE) return;

  if (destination) {
    squadRetractLogic->MakeRoomAt(*destination);
    path = squadRetractLogic->GetPath(squadRetractLogic->CurrentPos, destination);
  }
  if (!path.empty()) ReserveDestination(*car);
  car->SetSpeed(car->GetMaxSpeed());
  car->IsSelectable = false;
  squadRetractLogic->DriveAlong(path);
  if (siren == Siren::Off || !car->IsSquad()) return;
  car->playSirenAudio();
  DeliverPatients(*car);
}

void ActionDriveTo::ReserveDestination(Car& car) const {
  const auto left = std::exchange(car.BlockedPosition, path.back());
  if (left && left != car.GetHomePosition() && left->blockedBy == &car.GetObject()) left->blockedBy = nullptr;
  path.back()->blockedBy = &car.GetObject();
}

void ActionDriveTo::DeliverPatients(const Car& car) const {
  auto patients = car.PatientList;
  std::ranges::copy_if(car.CriminalList, std::back_inserter(patients), [](const Ref<Human>& criminal) {
    return criminal && criminal->GetHealthComponent()->InjuryType == VantorInjuryType::INJURED_LAYING;
  });
  for (const auto& patient : patients) {
    if (!patient) continue;
    BehaviourEventHubs::Report(PersonInjuryBehaviourEvent::GetHealed, patient.Lock());
    GameSession::Report(OperationHook::OnActionLoadPatientFinihed, Owner, patient.Lock());
  }
}

ActionResult ActionDriveTo::UpdateAction(float) {
  if (!squadRetractLogic || !std::exchange(squadRetractLogic->Arrived, false)) return AR_CONTINUE;
  if (squadRetractLogic->CurrentPos == squadRetractLogic->HomePos) Report(OperationHook::OnUnitReachedHomePosition);
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
