#pragma once
#include "game/Features/RealTimeOperations/Objects/Police/GangsterBehaviour.h"

namespace vantor::realtimeoperations {

struct ThugType;

// Makes a gangster walk up to civilians near him and beat them.
class ThugBehaviour : public GangsterBehaviour {
 public:
  bool CanAttack = false;    // he may start an attack
  bool IsAttacking = false;  // an attack is in progress

  void SetFighting(bool isFighting);  // with a victim or an officer; meanwhile he looks for no other
  void StartMovement();               // strolls to the nearest home position that was not his last goal

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(ThugBehaviour, BASE(GangsterBehaviour))

 private:
  Ptr<Human> SearchNewTarget(const ThugType& type) const;
  void Attack(const Ptr<Human>& victim, const ThugType& type);

  std::vector<glm::vec3> roamingTargets;
  std::optional<glm::vec3> lastTargetPos;
};

}  // namespace vantor::realtimeoperations
