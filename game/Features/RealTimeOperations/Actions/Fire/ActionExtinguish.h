#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

namespace vantor::realtimeoperations {

// The base of the actions that put water on a burning object, or cool one that is about to burn.
class ActionExtinguish : public Action {
 public:
  using Action::Action;

  bool Cooling = false;  // it goes on although the target doesn't burn

  virtual void Init(const Ptr<VantorGameObject>& target, bool cooling);
  void CancelAction() override { StopWater(); }

 protected:
  void FinishAction() override { StopWater(); }
  virtual void StopWater() = 0;  // called on every exit path, possibly more than once

  // The marker or else the flame of the target that is nearest to the owner, or else the target itself.
  Ptr<SceneObject> GetTargetGameObject() const;
  bool HasLostItsPurpose() const;  // the target is gone or being lifted, or nothing is burning
  // True from the moment the fire is out; `secondsSinceOut` counts from there.
  bool UpdateFireOut(float timeElapsed);
  void SendWater() const;
  ActionResult GoOn() const;  // with the nearest fire that the owner reaches from where he stands, or he becomes idle
  virtual CommandType GetOrder() const { return CommandType::CMD_INVALID; }  // by which it was begun
  virtual bool Reaches(const Ptr<VantorGameObject>& fire) const { return false; }

  float Strength = 0;  // water per second
  std::optional<float> secondsSinceOut;
  WorkSound loopSound;
};

}  // namespace vantor::realtimeoperations
