#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"

#include "engine/Scene/Time.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

void AirplaneComponent::Init() {
  Listen(RealTimeOperationEvent::SpecialCommandButtonClicked, &AirplaneComponent::OnSpecialCommandButtonClicked);
}

void AirplaneComponent::OnWake() {
  EventManagerOperator::OnWake();
  if (const auto car = GetObject().Get<Car>()) car->IsSelectable = false;
  if (ParticleEffect) ParticleEffect->Emits = false;
  if (DisabledMesh) DisabledMesh->SetActive(false);
  StartWithNoFirePlaneCooldown();
  if (EventManager) EventManager->QueueEvent(RealTimeOperationEvent::SetSpecialCommandButtonActive, true);
}

void AirplaneComponent::OnUpdate() { firePlaneCooldown = std::max(0.f, firePlaneCooldown - Time::FrameTime()); }

void AirplaneComponent::OnDestroy() {
  if (EventManager) EventManager->FireImmediately(RealTimeOperationEvent::SetSpecialCommandButtonActive, false);
  EventManagerOperator::OnDestroy();
}

void AirplaneComponent::StartWithNoFirePlaneCooldown() { StartCooldown(STARTFIREPLANECOOLDOWN); }

void AirplaneComponent::ResetFirePlaneCooldown() {
  const auto car = GetObject().Get<Car>();
  if (const auto prototype = car ? car->GetPrototype<FireDepartment_LF>() : nullptr) StartCooldown(prototype->PlaneReloadTime);
}

void AirplaneComponent::StartCooldown(float seconds) {
  firePlaneCooldown = seconds;
  if (EventManager) EventManager->QueueEvent(RealTimeOperationEvent::ResetSpecialCommandButtonCooldown, seconds);
}

void AirplaneComponent::OnSpecialCommandButtonClicked() {
  auto& session = GameSession::Instance();
  const auto command = session.GameCommandManager->GetCommandByType(CommandType::CMD_CALLPLANE);
  if (firePlaneCooldown > 0 || !command) return;
  session.SelectedObject = GetObject().Get<Car>();
  session.GameCommandManager->SetCommandToHighlight(command);
}

}  // namespace vantor::realtimeoperations
