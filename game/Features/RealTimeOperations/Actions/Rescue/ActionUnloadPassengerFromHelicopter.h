#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionWinch.h"

namespace vantor::realtimeoperations {

// Lowers the rescue helicopter's passenger onto the nearest free point of the nearest rescue area.
class ActionUnloadPassengerFromHelicopter : public ActionWinch {
 public:
  using ActionWinch::ActionWinch;

  void CancelAction() override { ReleaseUnit(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { ReleaseUnit(); }
  void OnRopeHeld(HelicopterComponent& helicopter) override;

 private:
  Ref<Human> passenger;
  Ref<SceneObject> rescuePoint;
};

}  // namespace vantor::realtimeoperations
