/*
 * Supplies the bomb's side of an engineer's job: Init reserves the target and sets the work,
 * IsStillNeeded tells whether an unexploded bomb is left, and Complete defuses it and reports that
 * to objectives and hooks.
 */
#include "game/Features/RealTimeOperations/Actions/Technical/ActionDefuse.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionDefuse::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  const auto engineer = Owner->GetPrototype<Engineer>();
  const auto bomb = GetTarget<Bomb>();
  if (!engineer || !bomb) return;
  // Values up to 1 count as not set and are replaced on the bomb itself, so a 1 becomes
  // DefaultWork while a 2 stays.
  if (bomb->DefuseValue <= 1) bomb->DefuseValue = DefaultWork;
  SetWork(bomb->DefuseValue, engineer->DefuseTime);
}

void ActionDefuse::StartAction() { Begin(CommandType::CMD_DEFUSE, OperationHook::OnActionDefuseStarted); }

bool ActionDefuse::IsStillNeeded() const {
  const auto bomb = GetTarget<Bomb>();
  return bomb && !bomb->IsExploded();
}

void ActionDefuse::Complete() {
  GetTarget<Bomb>()->Defuse();
  BehaviourEventHubs::Report(DefuseBehaviourEvent::DefuseRemoved, Target.Lock());
  Report(OperationHook::OnActionDefuseFinished);
}

}  // namespace vantor::realtimeoperations
