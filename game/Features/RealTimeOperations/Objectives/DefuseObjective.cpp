#include "game/Features/RealTimeOperations/Objectives/DefuseObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"

namespace vantor::realtimeoperations {

DefuseObjective::DefuseObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  sharesHub = true;
  OpenOn(DefuseBehaviourEvent::DefuseAdded);
  FulfilOn(DefuseBehaviourEvent::DefuseRemoved);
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
  if (!IsOpen(bomb)) return;
  ++explodedCount;  // first, so that the operation sees it before it finds the objective fulfilled
  DecreaseCurrentTarget(bomb);
}

}  // namespace vantor::realtimeoperations
