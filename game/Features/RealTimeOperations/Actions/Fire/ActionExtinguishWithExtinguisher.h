#pragma once
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"

namespace vantor::realtimeoperations {

// A firefighter who stands at the target empties a hand extinguisher on it.
class ActionExtinguishWithExtinguisher : public ActionExtinguish {
 public:
  using ActionExtinguish::ActionExtinguish;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void StopWater() override;
  CommandType GetOrder() const override { return CommandType::CMD_EXTINGUISH_EXT; }
  bool Reaches(const Ptr<VantorGameObject>& fire) const override;

 private:
  Ref<SceneObject> aim;
  bool isSpraying = false;
};

}  // namespace vantor::realtimeoperations
