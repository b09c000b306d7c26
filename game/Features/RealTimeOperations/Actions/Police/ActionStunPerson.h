#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Actions/Police/ActionFromCover.h"

namespace vantor::realtimeoperations {

// The special forces throw a flash grenade, which stuns a gangster for a while.
class ActionStunPerson : public ActionFromCover {
 public:
  ActionStunPerson(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : ActionFromCover(owner, mode, "Grenade", FlightTime) {}

  float StunCooldown = 0;  // seconds that the gangster stays stunned

  void Init(const Ptr<Human>& gangster);

 private:
  static constexpr float FlightTime = .8f;

  ActionResult UpdateAction(float timeElapsed) override;
  void Strike(Human& officer, Human& gangster) override;
  void Relax() override;
  void MoveGrenade(float shareOfTheFlight);
  glm::vec3 GetLandingPlace() const;

  Ref<SceneObject> grenade;
};

}  // namespace vantor::realtimeoperations
