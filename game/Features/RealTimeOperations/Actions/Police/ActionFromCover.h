#pragma once
#include "game/Features/RealTimeOperations/Actions/Police/ActionAgainstGangster.h"

namespace vantor::realtimeoperations {

// The base of the special forces' attacks: the officer holds a pose for a while, then strikes once.
class ActionFromCover : public ActionAgainstGangster {
 public:
  void CancelAction() override { Relax(); }

 protected:
  ActionFromCover(const Ptr<VantorGameObject>& owner, ActionInsertMode mode, std::string_view pose, float poseEndsEarly = 0)
      : ActionAgainstGangster(owner, mode), pose(pose), poseEndsEarly(poseEndsEarly) {}

  void SetResistance(float resistance, float speed);
  virtual void Strike(Human& officer, Human& gangster) = 0;

  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { Relax(); }

  virtual void Relax();  // called on every exit path

 private:
  std::string_view pose;  // a flag of the officer's animator
  float poseEndsEarly;    // seconds before the strike
};

}  // namespace vantor::realtimeoperations
