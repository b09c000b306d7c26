/*
 * Arms the bombs of the scene with the server's values and counts them until they are defused. An
 * explosion takes a separate path: it raises its own counter, informs the listeners and then
 * usually lowers the goal.
 */
#include "game/Features/RealTimeOperations/Objectives/DefuseObjective.h"

#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

DefuseObjective::DefuseObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  sharesHub = true;
  OpenOn(DefuseBehaviourEvent::DefuseAdded);
  FulfilOn(DefuseBehaviourEvent::DefuseRemoved);
  // An explosion must not count as a success, so it has its own handler beside the one for defused
  // bombs.
  BehaviourEventHubs::AddListener(DefuseBehaviourEvent::DefuseTargetRemoved, {this, &DefuseObjective::OnExploded});
}

bool DefuseObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto bomb = As<Bomb>(object);
  if (!bomb) return Reject(*object, "is not a Bomb");
  bomb->InitObjective();
  bomb->SetDefused(false);
  const TargetValues values(target);
  values.Read("DefuseBombTimeMultiplicator", bomb->DefuseValue);
  values.Read("BombCountdown", bomb->ExplosionTime);
  return true;
}

void DefuseObjective::OnExploded(const Ptr<VantorBaseObject>& bomb) {
  // The event reaches every listening defuse objective, so a bomb that is not open here is left to
  // the others.
  if (!IsOpen(bomb)) return;
  ++explodedCount;
  // The listeners learn of the new count before the result is read below, so a loss they declare
  // is already visible there.
  DoObjectiveChanged();
  // A bomb that has lost the operation stays open, so that the objective is not reported as achieved.
  if (GameSession::Instance().Operation->pOperationResult != OperationResult::MR_FAILED) DecreaseCurrentTarget(bomb);
}

}  // namespace vantor::realtimeoperations
