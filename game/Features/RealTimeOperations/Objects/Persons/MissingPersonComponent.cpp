#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"

#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Data/Layer.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

FIELDS_OF(MissingPersonComponent, BASE(VantorGameObject), MissingObject, SearchingPosition, TrackingDuration, KEY(isFakeArea, "IsFakeArea"),
          KEY(hideBuriedPersons, "HideBuriedPersons"))

void MissingPersonComponent::SetFakeArea(bool isFake) {
  isFakeArea = isFake;
  UpdateState();
}

void MissingPersonComponent::SetMissing(bool missing) {
  if (std::exchange(isMissing, missing) != missing) UpdateState();
}

void MissingPersonComponent::SetSearchInProgress(bool inProgress) {
  if (std::exchange(searchInProgress, inProgress) == inProgress) return;
  StatusIcon->ShowMDInfo = false;
  UpdateState();
}

void MissingPersonComponent::SetHideBuriedPersons(bool hide) {
  if (std::exchange(hideBuriedPersons, hide) != hide) UpdateState();
}

void MissingPersonComponent::UpdateState() {
  StatusIcon->ShowMissingPerson = isMissing && !searchInProgress;
  StatusIcon->UpdateIcons();
}

void MissingPersonComponent::OnWake() {
  VantorGameObject::OnWake();
  GetObject().SetLayer(LayerNumber(Layer::Selectable));  // it has no actor type, so the registry assigns no layer
  if (MissingObject) ShowMissingObject(false);
}

// Also while time stands still, so that the person is hidden before the operation is first shown.
void MissingPersonComponent::OnLateUpdate() {
  if (isMissing && MissingObject) {
    if (const auto placeHolder = MissingObject->Get<HumanPlaceHolder>()) placeHolder->Instantiate();
    ShowMissingObject(false);
    UpdateHiddenPersons();
  } else if (std::exchange(StatusIcon->ShowMDInfo, false)) {
    StatusIcon->UpdateIcons();
  }
}

void MissingPersonComponent::UpdateHiddenPersons() {
  for (const auto& hidden : OtherMissingObjects) {
    if (!hidden) continue;
    hidden->MissingSpot = this;
    const auto person = As<Human>(hidden);
    if (!person) continue;
    person->GetHealthComponent()->UpdateHealth(Time::FrameTime());
    if (!person->IsDead()) continue;
    StatusIcon->ShowMDInfo = false;
    StatusIcon->ShowDead = true;
    StatusIcon->UpdateIcons();
    BehaviourEventHubs::Report(DogTrackPersonBehaviourEvent::PersonDied, person);
  }
}

void MissingPersonComponent::ShowMissingObject(bool show) {
  if (!hideBuriedPersons) return MissingObject->GetObject().SetActive(show);
  const auto debris = MissingObject->Get<ShatterObject>();
  if (!debris) return;
  debris->IsLiftable = show;
  for (const auto& person : debris->BurriedPersons)
    if (person) person->SetActive(show);
}

void MissingPersonComponent::MissingFound() {
  SetMissing(false);
  if (!MissingObject) return;
  ShowMissingObject(true);
  for (const auto& hidden : OtherMissingObjects)
    if (hidden) hidden->MissingSpot = nullptr;
  if (const auto person = As<Human>(MissingObject))
    person->GetHealthComponent()->NewInjury = person->IsInjured();
  else if (const auto debris = MissingObject->Get<ShatterObject>())
    debris->NewLiftable = true;
}

}  // namespace vantor::realtimeoperations
