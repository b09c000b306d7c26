#pragma once
#include "game/Features/RealTimeOperations/Objects/Police/GangsterBehaviour.h"

namespace vantor::realtimeoperations {

// Makes a gangster walk up to civilians near him and beat them.
class ThugBehaviour : public GangsterBehaviour {
 public:
  bool CanAttack = false;    // he may start an attack
  bool IsAttacking = false;  // one is under way

  void SetTarget(const Ptr<Human>& person);
  void StartMovement();  // strolls to the nearest home position that was not his last goal

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(ThugBehaviour, BASE(GangsterBehaviour))

 private:
  void OnPersonLeft(const Ptr<Human>& person) override;
  Ptr<Human> SearchNewTarget() const;
  void Attack();

  Ref<Human> target;
  std::vector<glm::vec3> roamingTargets;
  std::optional<glm::vec3> lastTargetPos;
};

}  // namespace vantor::realtimeoperations
