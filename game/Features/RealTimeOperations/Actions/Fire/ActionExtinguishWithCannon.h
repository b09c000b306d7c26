#pragma once
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"

namespace vantor::realtimeoperations {

// A vehicle turns its water monitor to the target and sprays it.
class ActionExtinguishWithCannon : public ActionExtinguish {
 public:
  using ActionExtinguish::ActionExtinguish;

  void Init(const Ptr<VantorGameObject>& target, bool cooling) override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void StopWater() override;
  CommandType GetOrder() const override { return CommandType::CMD_EXTINGUISH_CANNON; }
  bool Reaches(const Ptr<VantorGameObject>& fire) const override;
};

}  // namespace vantor::realtimeoperations
