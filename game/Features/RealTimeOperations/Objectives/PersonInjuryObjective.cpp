/*
 * Counts injured people and puts the server's targets into their injured state. Healing resolves a
 * target through the base class, while new injuries pass through OnInjured, which can also fail
 * the objective.
 */
#include "game/Features/RealTimeOperations/Objectives/PersonInjuryObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::realtimeoperations {

PersonInjuryObjective::PersonInjuryObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  BehaviourEventHubs::AddListener(PersonInjuryBehaviourEvent::GetInjured, {this, &PersonInjuryObjective::OnInjured});
  FulfilOn(PersonInjuryBehaviourEvent::GetHealed);
  // A death changes no count and only announces a change. The cast makes the object match the
  // class of the member function.
  BehaviourEventHubs::AddListener(PersonInjuryBehaviourEvent::Died, {static_cast<Objective*>(this), &Objective::DoObjectiveChanged});
}

bool PersonInjuryObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto person = As<Human>(object);
  if (!person) return Reject(*object, "is not a human");
  person->HumanTyp = VantorHumanTyp::EHT_INJURED;
  if (!person->Prototype && !person->SetPrototype("Civilian")) return Reject(*object, "has no prototype");

  const TargetValues values(target);
  // Scaled, but never below 1: with a factor of 0.5, 40 becomes 20, while 1 would become 0.5 and
  // is raised to 1. Without an entry the energy stays unscaled.
  if (const auto energy = values.GetNumber("VitalEnergy"))
    person->GetHealthComponent()->VitalEnergy = std::max(*energy * ScalingFactorDatas::GetMain(), 1.f);
  // The drain is stored in the prototype, so the check for one has to come first.
  values.Read("VitalDrain", person->GetPrototype()->vitalEnergyDrain);
  person->SetInjured(false, VantorInjuryType::INJURED_LAYING, HealthComponent::EnergyAfterInjury);
  if (person->EventManager) person->EventManager->QueueEvent(tutorial::OneTimeHintEvents::RescueHelicopter);
  return true;
}

void PersonInjuryObjective::OnInjured(const Ptr<VantorBaseObject>& target) {
  // Both the injury and the first loss of energy report the same person.
  if (!IsOpen(target)) IncreaseCurrentTarget(target);
  // Stands outside the IsOpen test, so an operation-relevant person fails the objective even when
  // already counted.
  if (const auto person = As<VantorGameObject>(target); person && person->IsOperationRelevant)
    Fail(OperationLooseCondition::SPECIAL_PERSON_INJURED);
}

}  // namespace vantor::realtimeoperations
