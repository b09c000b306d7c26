#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

namespace vantor::realtimeoperations {

class Human;

// A thug punches a person until that person is hurt.
class ActionAttackObjects : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<Human>& victim, float secondsBetweenPunches, float damageOfAPunch);
  void DeleteAction() override { StopAttacking(); }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { StopAttacking(); }

 private:
  void SquareUp(Human& attacker) const;
  void StopAttacking() const;

  float attackCooldown = 1, damage = 0;
  float lastPunch = 0;  // in the action's own time
  WorkSound fightSound;
};

}  // namespace vantor::realtimeoperations
