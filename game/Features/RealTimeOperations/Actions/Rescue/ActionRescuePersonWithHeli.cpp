/*
 * Winches a patient up into an aircraft and books the rescue. UpdateAction keeps calling
 * UpdateWinch, which triggers OnRopeLowered at the ground and OnRopeHeld after the hold; only when
 * the rope is up again does the person join PatientList and do the behaviour events go out.
 * BeginCall at the start is matched by SpendCall at the end of a complete run.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionRescuePersonWithHeli.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"

namespace vantor::realtimeoperations {

void ActionRescuePersonWithHeli::Init(const Ptr<VantorGameObject>& target) {
  constexpr float ropeWork = 4;
  Target = target;
  const auto prototype = Owner->GetPrototype<AircraftRescueType>();
  // A RescueStrength of 4 gives 4 / 4 = 1 second each way, so 3 seconds with the 1 second hold; at
  // zero or without the prototype the default of 2 seconds each way stays.
  if (prototype && prototype->RescueStrength > 0) ropeDownTime = ropeUpTime = ropeWork / prototype->RescueStrength;
}

void ActionRescuePersonWithHeli::StartAction() { GetOwner<Aircraft>()->BeginCall(); }

ActionResult ActionRescuePersonWithHeli::UpdateAction(float) {
  const auto person = GetTarget<Human>();
  const auto aircraft = GetOwner<Aircraft>();
  const auto helicopter = Owner->Get<HelicopterComponent>();
  if (!person || !aircraft || !helicopter || !aircraft->GetPrototype<AircraftRescueType>()) return AR_DONE;
  if (UpdateWinch(*helicopter, person->GetPosition()) == AR_CONTINUE) return AR_CONTINUE;

  aircraft->PatientList.emplace_back(person);
  // Reading and clearing the flag in one step keeps BecomeRescued from going out twice for the
  // same rescue.
  if (std::exchange(person->IsBHRescueReady, false)) BehaviourEventHubs::Report(BHRescueBehaviourEvent::BecomeRescued, person);
  BehaviourEventHubs::Report(PersonInjuryBehaviourEvent::GetHealed, person);
  aircraft->SpendCall();
  return AR_DONE;
}

void ActionRescuePersonWithHeli::OnRopeLowered() { Report(OperationHook::OnActionRescuePersonWithHeliOnStretcher); }

void ActionRescuePersonWithHeli::OnRopeHeld(HelicopterComponent& helicopter) {
  // Not null here, because UpdateAction checks the person before each UpdateWinch call.
  const auto person = GetTarget<Human>();
  helicopter.Stretcher->Load();
  person->GetObject().SetParent(&helicopter.GetObject());
  person->CarriedByUnit = true;
  person->SetTransporter(GetOwner<Aircraft>());
}

}  // namespace vantor::realtimeoperations
