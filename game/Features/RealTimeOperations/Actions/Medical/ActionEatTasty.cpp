#include "game/Features/RealTimeOperations/Actions/Medical/ActionEatTasty.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"

namespace vantor::realtimeoperations {

ActionEatTasty::ActionEatTasty(const Ptr<VantorGameObject>& dog, ActionInsertMode mode) : Action(dog, mode) { TimeConsuming = true; }

void ActionEatTasty::StartAction() {
  SetBusy(true);
  const auto dog = GetOwner<Human>();
  dog->SetAnimatorTrigger("Goodie");
  AudioUtils::OnPlay3DSound(&dog->GetObject(), "rescue_dog_goody");
  if (const auto handler = dog->Get<RescueDogComponent>()->DogOwner.Lock()) {
    handler->SetAnimatorTrigger("Goodie");
    handler->TurnTowards(dog->GetPosition());
    dog->TurnTowards(handler->GetPosition());
  }
}

ActionResult ActionEatTasty::UpdateAction(float timeElapsed) {
  if (timeActive < EatTime) return AR_CONTINUE;
  const auto dog = GetOwner<Human>();
  const auto team = dog->Get<RescueDogComponent>();
  team->Tasty = RescueDogComponent::Treat::None;
  dog->GetObject().SetRotation(dog->ConnectedCarHomeRotation);
  if (team->DogOwner) team->DogOwner->GetObject().SetRotation(dog->ConnectedCarHomeRotation);
  AudioUtils::OnPlay3DSound(&dog->GetObject(), "dog_return");
  dog->SetAnimatorTrigger("Bark");
  return AR_DONE;
}

void ActionEatTasty::CancelAction() {
  SetBusy(false);
  Owner->Get<RescueDogComponent>()->TakeTreatBack();
}

void ActionEatTasty::SetBusy(bool isBusy) {
  GetOwner<Human>()->BlockCommands = isBusy;
  Owner->IsSelectable = !isBusy;
}

}  // namespace vantor::realtimeoperations
