/*
 * Supplies the repair part of an engineer's job: Init reserves the target and sets the work from
 * its DefectComponent, IsStillNeeded asks whether the defect persists, and Complete clears it
 * before reporting. FinishAction then lets a ShatterObject enable the persons buried in it.
 */
#include "game/Features/RealTimeOperations/Actions/Technical/ActionRepair.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionRepair::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  const auto engineer = Owner->GetPrototype<Engineer>();
  const auto defect = target->Get<DefectComponent>();
  if (!engineer || !defect) return;
  // A value up to 1 counts as not set; the default is stored on the component, so later repairs
  // read it too.
  if (defect->RepairValue <= 1) defect->RepairValue = DefaultWork;
  SetWork(defect->RepairValue, engineer->RepairDefectTime);
}

void ActionRepair::StartAction() { Begin(CommandType::CMD_REPAIR, OperationHook::OnActionRepairStarted); }

bool ActionRepair::IsStillNeeded() const {
  const auto defect = Target->Get<DefectComponent>();
  return defect && defect->IsDefect();
}

void ActionRepair::Complete() {
  Target->Get<DefectComponent>()->SetDefect(false);
  BehaviourEventHubs::Report(DefectBehaviourEvent::DefectRemoved, Target.Lock());
  Report(OperationHook::OnActionRepairFinished);
}

void ActionRepair::FinishAction() {
  EngineerWork::FinishAction();
  // Needs Target to be still set after the base class has finished; other kinds of target give
  // null and are skipped.
  if (const auto debris = GetTarget<ShatterObject>()) debris->EnableBurriedPersons();
}

}  // namespace vantor::realtimeoperations
