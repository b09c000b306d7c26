#include "game/Features/RealTimeOperations/UI/PlaneButtonContext.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

FIELDS_OF(PlaneButtonContext, BASE(GameContext), Active, Glow, Cooldown, OnPressed)

static Ptr<VantorMobileObject> FindPlane() {
  const auto planes = VantorEnviroment::Current().GetAllSquadOfTyp(ActorType::AT_CAR, SquadType::SQUAD_LF);
  return planes.empty() ? nullptr : planes.front();
}

static float GetSecondsToReload(const VantorMobileObject& plane) { return plane.Get<AirplaneComponent>()->GetFirePlaneCooldown(); }

static const Command& GetOrder() { return *GameSession::Instance().GameCommandManager->GetCommandByType(CommandType::CMD_CALLPLANE); }

void PlaneButtonContext::SetEventListeners() {
  using Self = PlaneButtonContext;
  Listen(RealTimeOperationEvent::OperationStarted, &Self::OnOperationStarted);
  Listen(RealTimeOperationEvent::SetSpecialCommandButtonActive, &Self::OnSetActive);
  Listen(RealTimeOperationEvent::ResetSpecialCommandButtonCooldown, &Self::OnResetCooldown);
}

void PlaneButtonContext::Update(float seconds) {
  GameContext::Update(seconds);
  const auto plane = Active ? FindPlane() : nullptr;
  if (!plane) return;
  const float timeLeft = GetSecondsToReload(*plane);
  Glow = GetOrder().CheckActive(plane);
  Cooldown = timeLeft > 0 ? timeLeft / cooldownDuration : Glow ? 0 : 1;
}

void PlaneButtonContext::OnPressed() {
  const auto plane = Active ? FindPlane() : nullptr;
  if (GameSession::Instance().IsRealTimeEventTimerNotRunning() || !plane || GetSecondsToReload(*plane) > 0) return;
  const auto obstacle = GetOrder().FindLeastObstacle(plane);
  if (obstacle == Obstacle::None) return EventManager->QueueEvent(RealTimeOperationEvent::SpecialCommandButtonClicked);
  EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, GetOrder().Explain(obstacle));
}

}  // namespace vantor::realtimeoperations
