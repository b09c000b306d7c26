/*
 * Runs the search for missing persons: scene areas pick and enable their hiding places, and each
 * person found fulfils a target. Once no place hides anybody, the remaining places stop counting
 * as missing. A death fails the whole objective instead of shrinking its goal.
 */
#include "game/Features/RealTimeOperations/Objectives/MissingPersonObjective.h"

#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

MissingPersonObjective::MissingPersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  // A found person who is not open here is ignored without an error.
  sharesHub = true;
  OpenOn(DogTrackPersonBehaviourEvent::PersonLost);
  BehaviourEventHubs::AddListener(DogTrackPersonBehaviourEvent::PersonFound, {this, &MissingPersonObjective::EndSearchIfAllAreFound});
  FulfilOn(DogTrackPersonBehaviourEvent::PersonFound);
  BehaviourEventHubs::AddListener(DogTrackPersonBehaviourEvent::PersonDied, {this, &MissingPersonObjective::OnPersonDied});
}

bool MissingPersonObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto area = object->Get<MissingPersonArea>();
  if (!area) return Reject(*object, "is not a Searchable Object");
  // An area that cannot be enabled is not initialised, and the base class logs the failed setup.
  if (!area->CalculateTargetsAndEnable()) return false;
  area->InitObjective();
  return true;
}

void MissingPersonObjective::EndSearchIfAllAreFound() {
  // This is a copy, so the loops do not depend on the environment's list staying unchanged.
  const auto spots = VantorEnviroment::Current().MissingPersonList;
  // A single place that still hides somebody keeps the whole search going; empty entries are
  // skipped.
  if (std::ranges::any_of(spots, [](const auto& spot) { return spot && spot->HidesSomebody(); })) return;
  for (const auto& spot : spots)
    if (spot) spot->SetMissing(false);
}

}  // namespace vantor::realtimeoperations
