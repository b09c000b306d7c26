/*
 * Lets the owner punch one victim at a steady rhythm. Each update first lands the punches that
 * have come due, then ends the action if the victim has lost health, and otherwise keeps the noise
 * going and both persons turning to face each other. Finishing and deleting the action both go
 * through StopAttacking, which lowers the poses and informs the victim.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionAttackObjects.h"

#include "engine/Navigation/NavigationAgent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/ThugBehaviour.h"

namespace vantor::realtimeoperations {

static void TurnALittleTowards(const Human& person, const Human& other, float timeElapsed) {
  constexpr float radiansPerSecond = 5;
  const auto facing = person.GetObject().GetForward(), way = other.GetPosition() - person.GetPosition();
  const float heading = std::atan2(facing.x, facing.z), most = radiansPerSecond * timeElapsed;
  // The remainder wraps the difference into -pi to pi, so the turn takes the short way: from 170
  // to -170 degrees it is 20, not -340.
  const float missing = std::remainder(std::atan2(way.x, way.z) - heading, glm::two_pi<float>());
  person.GetObject().SetRotation(glm::angleAxis(heading + std::clamp(missing, -most, most), glm::vec3(0, 1, 0)));
}

void ActionAttackObjects::Init(const Ptr<Human>& victim, float secondsBetweenPunches, float damageOfAPunch) {
  Target = victim;
  attackCooldown = secondsBetweenPunches;
  damage = damageOfAPunch;
}

ActionResult ActionAttackObjects::UpdateAction(float timeElapsed) {
  const auto attacker = GetOwner<Human>(), victim = GetTarget<Human>();
  // The loop below advances by attackCooldown and would never end with zero. A victim who is
  // himself punching ends this action, so two persons don't run it against each other.
  if (!victim || attackCooldown <= 0 || victim->HasAction<ActionAttackObjects>()) return AR_DONE;
  if (const auto gangster = victim->Get<GangsterComponent>(); gangster && gangster->IsArrested) return AR_DONE;
  if (IsFirstUpdate()) SquareUp(*attacker);

  // Catches up after a long frame: with a cooldown of 1, a jump from 0.9 to 3.5 seconds lands
  // three punches and leaves lastPunch at 3.
  for (; timeActive > lastPunch + attackCooldown; lastPunch += attackCooldown) {
    victim->ReceiveDamage(DamageType::Punch, damage, attackCooldown);
    victim->playDamageAudio();
  }
  const auto& health = *victim->GetHealthComponent();
  if (health.VitalEnergy < health.GetMaxVitalEnergy()) return AR_DONE;

  fightSound.KeepFighting(attacker->GetObject());
  TurnALittleTowards(*attacker, *victim, timeElapsed);
  TurnALittleTowards(*victim, *attacker, timeElapsed);
  return AR_CONTINUE;
}

void ActionAttackObjects::SquareUp(Human& attacker) const {
  if (const auto agent = attacker.GetNavAgent()) agent->IsStopped = true;
  const auto thug = attacker.Get<ThugBehaviour>();
  if (!thug) return;
  attacker.SetAnimatorBool("Fight", thug->IsAttacking);
  attacker.SetAnimatorBool("Defend", !thug->IsAttacking);
}

void ActionAttackObjects::StopAttacking() const {
  const auto attacker = GetOwner<Human>();
  if (const auto thug = attacker->Get<ThugBehaviour>()) thug->SetFighting(false);
  for (const auto* pose : {"Fight", "Defend"}) attacker->SetAnimatorBool(pose, false);
  if (const auto victim = GetTarget<Human>()) {
    // The attacker's update turned the victim too, but the victim's pose and state must be reset
    // here because he has no such action of his own.
    victim->SetAnimatorBool("Defend", false);
    victim->OnStopAttack(attacker);
  }
}

}  // namespace vantor::realtimeoperations
