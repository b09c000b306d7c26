#pragma once
#include "engine/Core/Geometry.h"
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class HelicopterComponent;
class Human;

// The base of actions that let a helicopter's rope down, hold it there and wind it up again.
class ActionWinch : public TimedWork {
 public:
  using TimedWork::TimedWork;

 protected:
  ActionResult UpdateWinch(HelicopterComponent& helicopter, glm::vec3 destination);
  virtual void OnRopeLowered() {}
  virtual void OnRopeHeld(HelicopterComponent& helicopter) = 0;  // loads or unloads the stretcher

  // For the helicopter that the player commands: its speed depends on the person, and it takes no orders meanwhile.
  void SetTimesFor(const Human& person);
  void BlockUnit();
  void ReleaseUnit();

  float ropeDownTime = 2, loadPatientTime = 1, ropeUpTime = 2;  // seconds

 private:
  enum class State { Start, Lower, Load, Raise };

  State state = State::Start;
};

}  // namespace vantor::realtimeoperations
