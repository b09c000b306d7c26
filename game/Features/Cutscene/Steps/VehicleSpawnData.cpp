#include "game/Features/Cutscene/Steps/VehicleSpawnData.h"

#include "engine/Scene/World.h"
#include "game/Camera/CameraUtils.h"
#include "game/Core/EventManager.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionExitCar.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::cutscene {

using realtimeoperations::SquadRetractLogic;

static constexpr float ArrivalDistance = .1f;

void VehicleSpawnData::BeforeStart() {
  unit = operation->SpawnUnit(unitType, {{spawnWaypoint, parkingWaypoint, exitWaypoint}});
  if (!unit) return;
  operation->GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::UnitSpawned,
                                           Ptr<realtimeoperations::VantorGameObject>(unit.Lock()));
  unit->Queue<realtimeoperations::ActionWait>(realtimeoperations::ActionInsertMode::AIM_INSERT)->Init(startDelay);
  if (!driveIntoMap && unit->Get<SquadRetractLogic>()) StartRoutine(ParkAtOnce());
}

// Replaces the drive that a new unit plans for itself within its first frames.
Routine VehicleSpawnData::ParkAtOnce() {
  const Ref<SquadRetractLogic> logic = unit->Get<SquadRetractLogic>();
  while (logic && !logic->TargetPos) co_await NextFrame();
  if (!logic) co_return;
  unit->ClearActions();
  logic->DriveAlong({logic->TargetPos});
  logic->Arrived = false;
  unit->Queue<realtimeoperations::ActionWait>()->Init(startDelay);
  if (!unit->StartPersonal.empty()) unit->Queue<realtimeoperations::ActionExitCar>();
}

void VehicleSpawnData::OnStepStarted() {
  if (followWithCamera && unit) StartRoutine(FollowWithCamera());
}

Routine VehicleSpawnData::FollowWithCamera() {
  const Ref<camera::EasedMovementBehaviour> mover = World::Find<camera::EasedMovementBehaviour>();
  const auto parking = operation->GetNetwork(*unit).GetNearestWaypoint(parkingWaypoint, glm::vec3(0));
  while (mover && parking && unit && glm::distance(unit->GetPosition(), parking->position) > ArrivalDistance) {
    mover->SetPosition(camera::CameraUtils::GetCameraPositionByLookAtPosition(*mover, unit->GetPosition()));
    co_await NextFrame();
  }
  FinishCutscneElement();
}

}  // namespace vantor::cutscene
