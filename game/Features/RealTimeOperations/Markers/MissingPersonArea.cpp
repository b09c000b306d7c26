/*
 * Draws a random free spot, moves the missing person there and opens every spot that still exists
 * for the search. CalculateTargetsAndEnable does this through HideAt, which links spot, area and
 * person to one another. InitObjective stands apart and just queues a hint.
 */
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::realtimeoperations {

FIELDS_OF(MissingPersonArea, BASE(VantorBaseObject), MissingPerson, missingPersonSpots)

MissingPersonArea::MissingPersonArea() = default;

MissingPersonArea::~MissingPersonArea() = default;

std::vector<Ptr<MissingPersonComponent>> MissingPersonArea::GetMissingPersonComponents() const {
  std::vector<Ptr<MissingPersonComponent>> spots;
  for (const auto& spot : missingPersonSpots)
    if (spot) spots.push_back(spot);
  return spots;
}

bool MissingPersonArea::CalculateTargetsAndEnable() {
  const auto spots = GetMissingPersonComponents();
  auto candidates = spots;
  // A fake area counts as free. HideAt clears that mark on the spot it uses, so a taken spot is
  // not drawn again.
  std::erase_if(candidates, [](const auto& spot) { return !spot->IsFakeArea(); });
  if (candidates.empty()) Logger(this).LogWarning("Editor | No given MissionPersonSpot is free for {0}", Name);
  // Leaves before any spot has been changed.
  if (candidates.empty() || !MissingPerson) return false;

  const auto hidingPlace = core::Random::Item(candidates);
  for (const auto& spot : spots) {
    spot->GetObject().SetActive(true);
    if (spot == hidingPlace) HideAt(*spot);
    spot->SetMissing(true);
    spot->IsSelectable = true;
  }
  return true;
}

void MissingPersonArea::HideAt(MissingPersonComponent& spot) {
  auto& person = MissingPerson->GetObject();
  spot.SetFakeArea(false);
  spot.CorrespondingArea = this;
  person.SetParent(&spot.GetObject());
  spot.MissingObject = MissingPerson;
  for (const auto& object : person.GetAllBelow<VantorGameObject>(true)) spot.OtherMissingObjects.push_back(object);
  MissingPerson->MissingSpot = &spot;
  // The position is relative to the parent, so zero lies exactly on the spot. That needs SetParent
  // to have run before.
  person.SetLocalPosition(glm::vec3(0));
  person.SetRotation(spot.GetObject().GetRotation());
}

void MissingPersonArea::InitObjective() {
  if (EventManager) EventManager->QueueEvent(tutorial::OneTimeHintEvents::FirstUseOfRescueDog);
}

}  // namespace vantor::realtimeoperations
