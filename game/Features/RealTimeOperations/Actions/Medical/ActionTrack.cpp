#include "game/Features/RealTimeOperations/Actions/Medical/ActionTrack.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionTrack::Init(const Ptr<MissingPersonComponent>& spot) {
  if (const auto skills = Owner->GetPrototype<RescueDog>())
    duration = skills->DogTrackTime / 1000 * spot->TrackingDuration / MissingPersonComponent::TrackingValueDefault;
  ReserveTarget(spot);
}

void ActionTrack::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_DOG_TRACK)) return;
  const auto spot = GetTarget<MissingPersonComponent>();
  spot->SetSearchInProgress(true);
  const auto dog = GetOwner<Human>();
  dog->TurnTowards(spot->GetPosition());
  dog->BlockCommands = true;
  dog->IsSelectable = false;
  dog->SetAnimatorTrigger("Sniff");
  Report(OperationHook::OnActionDogTrackStarted);
}

ActionResult ActionTrack::UpdateAction(float timeElapsed) {
  const auto spot = GetTarget<MissingPersonComponent>();
  if (!spot) return AR_DONE;
  const auto dog = GetOwner<Human>();
  dog->SetActionProgress(timeActive, duration);
  if (!IsWorkDone()) return AR_CONTINUE;

  if (const auto team = dog->Get<RescueDogComponent>()) team->Tasty = RescueDogComponent::Treat::Earned;
  spot->MissingFound();
  Announce(*spot);
  return AR_DONE;
}

void ActionTrack::Announce(const MissingPersonComponent& spot) const {
  const auto dog = GetOwner<Human>();
  if (spot.IsFakeArea()) {
    AudioUtils::OnPlay3DSound(&dog->GetObject(), "rescue_dog_miss");
    AudioUtils::OnPlay3DSound(&dog->GetObject(), "failure01");
    dog->SetAnimatorTrigger("Missing");
  } else {
    AudioUtils::OnPlay3DSound(&dog->GetObject(), "dog_return");
    dog->SetAnimatorTrigger("Bark");
    BehaviourEventHubs::Report(DogTrackPersonBehaviourEvent::PersonFound, spot.CorrespondingArea.Lock());
    Report(OperationHook::OnActionDogTrackFinished);
  }
}

void ActionTrack::Release() {
  ReleaseTarget();
  if (const auto spot = GetTarget<MissingPersonComponent>()) spot->SetSearchInProgress(false);
  const auto dog = GetOwner<Human>();
  dog->BlockCommands = false;
  dog->IsSelectable = true;
  dog->ActionDoneInPercent = 0;
}

}  // namespace vantor::realtimeoperations
