/*
 * Connects the arrest events to the counting in Objective: a new gangster opens a target, an
 * arrest resolves it, and an arrest while injured drops it. Preparing a target is left to
 * SetupGangster, told to expect a THUG.
 */
#include "game/Features/RealTimeOperations/Objectives/PersonArrestObjective.h"

namespace vantor::realtimeoperations {

PersonArrestObjective::PersonArrestObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : GangsterObjective(std::move(definition), kind) {
  OpenOn(PersonArrestBehaviourEvent::BecomeGangster);
  FulfilOn(PersonArrestBehaviourEvent::GetArrested);
  DropOn(PersonArrestBehaviourEvent::ArrestedInjured);
}

bool PersonArrestObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  return SetupGangster(object, target, GangsterTyp::THUG);
}

}  // namespace vantor::realtimeoperations
