/*
 * Cuts open a car, a container or a fence with shears and lets out whoever is inside. StartAction
 * switches the cutting effects on through SetCutting, UpdateAction waits for the work to be done,
 * and CutThrough opens the target and calls FreePassengers for cars and containers. FinishAction
 * and CancelAction both go through SetCutting(false), which undoes the effects and releases the
 * target.
 */
#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseShears.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float FallbackCutValue = 100;
constexpr float FirstSideOffset = 1.5f;  // beside the firefighter, for passengers without a place; it doubles for each
}  // namespace

void ActionUseShears::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  const auto firefighter = Owner->GetPrototype<Firefighter>();
  const auto material = target->GetPrototype<ObjectType>();
  if (!firefighter || !material) return;
  // The fallback is stored in the prototype, so a later cut that reads the same one finds 100 and
  // logs no error. It has to be in place before SetWork reads the value.
  if (material->CutValue == 0) {
    Logger(this).LogError(
        "ActionUseShears: Cuttime value is not set {0} , the prototype or the eventobjective is not override it. Use 100 as fallback.",
        target->Name);
    material->CutValue = FallbackCutValue;
  }
  SetWork(material->CutValue, firefighter->CutStrength);
}

void ActionUseShears::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_USESHEARS)) return;
  GetOwner<Human>()->TurnTowards(Target->GetPosition());
  // Read before SetCutting, which makes the target unburnable and needs the old value to restore
  // it.
  wasBurnableBefore = Target->IsBurnable();
  SetCutting(true);
  Report(OperationHook::OnActionUseShearsStarted);
}

ActionResult ActionUseShears::UpdateAction(float) {
  const auto prison = GetTarget<VantorMobileObject>();
  // A car or container without passengers has nobody to free, so cutting ends early. A target that
  // has vanished fails both casts and ends it too.
  if (prison ? prison->GetPassengerCount() == 0 : !GetTarget<SimpleObject>()) return AR_DONE;
  if (IsWorkDone()) {
    CutThrough();
    return AR_DONE;
  }
  GetOwner<Human>()->SetActionProgress(timeActive, GetDuration());
  sound.KeepPlaying(Owner->GetObject(), "TOVIK_FIREFIGHTER_SCISSORS_03");
  return AR_CONTINUE;
}

void ActionUseShears::CutThrough() const {
  if (const auto wreck = GetTarget<Car>()) {
    wreck->SetWreckedCarDoorState(true);
    FreePassengers(*wreck, wreck->RescuedPassengerPositions);
  } else if (const auto container = GetTarget<OpenableContainerObject>()) {
    container->SetWreckedDoorState(true);
    FreePassengers(*container, container->RescuedPassengerPositions);
  } else if (const auto fence = GetTarget<SimpleObject>()) {
    fence->IsCuttable = false;
    fence->SetActive(false);
    BehaviourEventHubs::Report(CutFenceBehaviourEvent::FenceOpened, fence);
  } else {
    Logger(this).LogError("Target Object for ActionUseShears is not a Car or OpenableContainerObject.");
  }
}

void ActionUseShears::FreePassengers(VantorMobileObject& prison, const std::vector<Ref<SceneObject>>& places) const {
  float sideOffset = FirstSideOffset;
  // The count is taken once, because the list shrinks with each unloading. With three aboard and
  // one valid place at the front, the first goes there, the second 1.5 beside the firefighter and
  // the third 3, as std::exchange hands out the old offset and stores its double.
  for (size_t i = 0, count = prison.GetPassengerCount(); i < count; ++i) {
    const auto person = i < places.size() && places[i]
                            ? prison.UnloadPassenger(*places[i], 0)
                            : prison.UnloadPassenger(Owner->GetObject(), std::exchange(sideOffset, sideOffset * 2));
    if (!person) continue;
    // A casualty must count before the wreck does, or the operation would be won with him lying there.
    if (const auto prototype = person->GetPrototype(); prototype && prototype->StartInjured)
      person->SetInjured(false, VantorInjuryType::INJURED_LAYING, HealthComponent::EnergyAfterInjury);
    const auto& health = person->GetHealthComponent();
    // Catches those who have lost energy but aren't marked as injured, so they lie down too.
    if (!health->IsInjured && health->VitalEnergy < health->GetMaxVitalEnergy())
      person->TriggerInjuredAnimation(false, VantorInjuryType::INJURED_LAYING);
    // Moves the person up to the wreck's own parent, so that they no longer hang on the wreck in
    // the scene.
    person->GetObject().SetParent(prison.GetObject().GetParent());
  }
  // The wreck's highlight and soot must no longer reach them.
  prison.UpdateRenderers();
  BehaviourEventHubs::Report(TrapPersonBehaviourEvent::PersonFreed, &prison);
}

// What is being cut can't catch fire.
void ActionUseShears::SetCutting(bool cutting) {
  // An unchanged value returns at once, so finishing and cancelling one after the other clean up a
  // single time.
  if (std::exchange(isCutting, cutting) == cutting) return;
  const auto firefighter = GetOwner<Human>();
  firefighter->SetAnimatorBool("CutOpen", cutting);
  // Put back before ReleaseTarget gives the target up; one that couldn't burn before the cut still
  // can't.
  if (Target) Target->SetBurnable(!cutting && wasBurnableBefore);
  if (const auto shears = firefighter->EquipmentBehaviour.Lock()) cutting ? shears->StartEmission() : shears->StopEmission();
  if (cutting) return;
  ReleaseTarget();
  firefighter->ActionDoneInPercent = 0;
  sound.FadeOut();
}

void ActionUseShears::FinishAction() {
  SetCutting(false);
  Report(OperationHook::OnActionUseShearsFinished);
}

void ActionUseShears::CancelAction() {
  SetCutting(false);
  Owner->RemoveBars();
}

}  // namespace vantor::realtimeoperations
