/*
 * Runs the rescue of a person from a house in two halves. StartRescue marks the rescue as open,
 * puts a figure at the window, and ties the real person to the house while hidden.
 * FinishObjectiveAndAppearInjuredPerson reports the rescue, brings the person back and closes it.
 * The figure is not removed by either half: DisappearDecorationHuman has to be called for that.
 */
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientPersonPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::realtimeoperations {

FIELDS_OF(HouseRescuePersonComponent, BASE(shell::EventManagerOperator), AmbientWindowPerson, TrappedHuman, VehicleAlignment,
          HouseRescueTimeMultiplicator)

HouseRescuePersonComponent::HouseRescuePersonComponent() = default;

HouseRescuePersonComponent::~HouseRescuePersonComponent() = default;

void HouseRescuePersonComponent::StartRescue() {
  InitObjective();
  ActivateDecorationObjects();
  HideInjuredPersonAndSetHouse();
}

void HouseRescuePersonComponent::InitObjective() {
  IsRunningObjectiveDone = true;
  IsBlockedByDLF = false;
  if (EventManager) EventManager->QueueEvent(tutorial::OneTimeHintEvents::FirstUseOfDL);
}

void HouseRescuePersonComponent::ActivateDecorationObjects() {
  if (!AmbientWindowPerson) return Logger(this).LogError("It is not possible to initialize the ambient persons in house {0}", GetName());
  const Ref<SceneObject> placeHolder = &AmbientWindowPerson->GetObject();
  const auto person = AmbientWindowPerson->Instantiate();
  // If no person could be created, the placeholder's own object is kept instead, so that
  // DisappearDecorationHuman still has something to destroy.
  InitializedAmbientPerson = person ? Ref(person) : placeHolder;
}

void HouseRescuePersonComponent::HideInjuredPersonAndSetHouse() {
  if (!TrappedHuman) return;
  EventTargets::ReplacePlaceHolder(TrappedHuman->GetObject());
  // The house is looked up on this component's own object, so the two belong on the same one.
  TrappedHuman->SetHouse(GetObject().Get<House>());
  TrappedHuman->GetObject().SetActive(false);
}

void HouseRescuePersonComponent::DisappearDecorationHuman() {
  if (InitializedAmbientPerson) InitializedAmbientPerson->Destroy();
}

void HouseRescuePersonComponent::FinishObjectiveAndAppearInjuredPerson() {
  if (!TrappedHuman) return;
  // Reported first, because the next step clears the house that is passed here.
  BehaviourEventHubs::Report(WindowPersonBehaviourEvent::SavePerson, TrappedHuman->GetHouse());
  ActivatePersonAndRemoveFromHouse();
  IsRunningObjectiveDone = false;
  // Comes last, so that the refresh finds the person active and the rescue closed.
  PendingOrder::Current().Refresh();
}

void HouseRescuePersonComponent::ActivatePersonAndRemoveFromHouse() {
  if (!TrappedHuman) return;
  TrappedHuman->SetHouse(nullptr);
  TrappedHuman->GetObject().SetActive(true);
}

}  // namespace vantor::realtimeoperations
