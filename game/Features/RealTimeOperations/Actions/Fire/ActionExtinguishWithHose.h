#pragma once
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"

namespace vantor::realtimeoperations {

class Human;

// A firefighter turns to the target and sprays it from the hydrant that his hose is attached to.
class ActionExtinguishWithHose : public ActionExtinguish {
 public:
  using ActionExtinguish::ActionExtinguish;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void StopWater() override;
  CommandType GetOrder() const override { return CommandType::CMD_EXTINGUISH_HOSE; }
  bool Reaches(const Ptr<VantorGameObject>& fire) const override;

 private:
  enum class State { Rotate, RaiseCannon, Extinguish };

  void Rotate(Human& firefighter);
  void OpenNozzle(Human& firefighter);

  State state = State::Rotate;
  glm::quat startingRotation{1, 0, 0, 0};
};

}  // namespace vantor::realtimeoperations
