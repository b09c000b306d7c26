/*
 * Turns scene persons into gapers and counts them until they walk away. Each gets a gaper
 * prototype, the server's megaphone value and at most one object to block, before its gaping
 * starts. An injury takes a gaper out of the goal instead of counting as a success.
 */
#include "game/Features/RealTimeOperations/Objectives/GaperObjective.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

static constexpr float ShortestGapeDelay = .1f, LongestGapeDelay = 3;  // so that a crowd doesn't move as one

// Looks only inside the gaper's own event group, hidden objects included. An unknown name leaves
// the target empty, so a later name can still fill it.
static void SetBlockTarget(Human& gaper, const std::string& name) {
  // For the names A and B, both present, A becomes the target and B is only logged.
  if (gaper.GaperTarget) return Logger<Objective>().LogError("Only one target per gaper allowed! {0},{1}", gaper.Name, name);
  for (const auto& object : gaper.GetObject().GetInParents<EventGroup>()->GetObject().GetAllBelow<VantorBaseObject>(true))
    if (object->Name == name) gaper.GaperTarget = As<VantorGameObject>(object);
}

GaperObjective::GaperObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  OpenOn(GaperBehaviourEvent::WalkToGapingPosition);
  FulfilOn(GaperBehaviourEvent::WalkAway);
  // With 5 gapers and 2 sent away, an injury makes it 2 of 4, not 3 of 5.
  DropOn(GaperBehaviourEvent::Injured);
}

bool GaperObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto person = As<Human>(object);
  if (!person) return Reject(*object, "is not a human");
  person->HumanTyp = VantorHumanTyp::EHT_GAFFER;
  // A person who already has a gaper prototype keeps it. The lookup below is repeated because the
  // switch may not have produced one.
  if (!person->GetPrototype<GaperType>()) person->SetPrototype("Gaper");
  const auto prototype = person->GetPrototype<GaperType>();
  if (!prototype) return Reject(*object, "has no gaper prototype");

  const TargetValues values(target);
  values.Read("SpeedMegaphoneMultiplicator", prototype->MegaphoneValue);
  for (const auto& name : values.GetTexts("BlockTarget")) SetBlockTarget(*person, name);
  person->InitGaper();
  // Each gaper draws its own delay between 0.1 and 3.
  person->SetAnimatorBoolWithDelay("IsGaping", true, core::Random::Between(ShortestGapeDelay, LongestGapeDelay));
  return true;
}

}  // namespace vantor::realtimeoperations
