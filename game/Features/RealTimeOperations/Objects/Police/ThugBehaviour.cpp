#include "game/Features/RealTimeOperations/Objects/Police/ThugBehaviour.h"

#include "game/Features/RealTimeOperations/Actions/Police/ActionAttackObjects.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ThugBehaviour::OnStart() {
  GangsterBehaviour::OnStart();
  const auto network = SplineWindow::FindTagged(VehiclePathTag);
  if (!network) return;  // he stays passive
  for (const auto& waypoint : *network->GetSpline())
    if (waypoint->IsHomePosition()) roamingTargets.push_back(waypoint->position);
  SetFighting(false);
}

void ThugBehaviour::SetFighting(bool isFighting) {
  IsAttacking = isFighting;
  CanAttack = !isFighting;
}

void ThugBehaviour::OnUpdate() {
  if (!CanAttack || self->IsDown()) return;
  const auto type = As<ThugType>(self->Prototype);
  if (!type || type->AttackFrequence <= 0) return;
  if (const auto victim = SearchNewTarget(*type)) Attack(victim, *type);
}

// The nearest unharmed civilian; nobody while one of them fights this thug.
Ptr<Human> ThugBehaviour::SearchNewTarget(const ThugType& type) const {
  const auto distanceTo = [&](const Human& person) { return glm::distance(person.GetPosition(), self->GetPosition()); };
  Ptr<Human> nearest;
  for (const auto& person : GetPersonsInRange(type.ReactionRadius)) {
    if (!person->Attackable || person->IsInjured() || person->GetHealthComponent()->InjuryType != VantorInjuryType::INJURED_NONE) continue;
    if (const auto fight = person->FindAction<ActionAttackObjects>(); fight && fight->Target == self) return nullptr;
    if (person->HumanTyp == VantorHumanTyp::EHT_CIVIL && (!nearest || distanceTo(*person) < distanceTo(*nearest))) nearest = person;
  }
  return nearest;
}

void ThugBehaviour::Attack(const Ptr<Human>& victim, const ThugType& type) {
  victim->OnBeingAttacked(self);
  self->Queue<ActionGoto>(ActionInsertMode::AIM_NEWLIST)->Init(victim->GetPosition());
  self->Queue<ActionAttackObjects>()->Init(victim, type.AttackFrequence, type.AttackDamage);
  SetFighting(true);
}

void ThugBehaviour::StartMovement() {
  constexpr float strollSpeed = 1;
  auto goals = roamingTargets;
  if (const auto last = std::exchange(lastTargetPos, std::nullopt)) std::erase(goals, *last);
  if (goals.empty()) return;
  lastTargetPos = std::ranges::min(goals, {}, [&](glm::vec3 goal) { return glm::distance(goal, self->GetPosition()); });
  if (!IsAttacking) self->Queue<ActionGoto>(ActionInsertMode::AIM_INSERT)->Init(*lastTargetPos, strollSpeed);
}

}  // namespace vantor::realtimeoperations
