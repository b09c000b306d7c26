#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Car;
class Human;

// Lets a vehicle's passengers out one by one, and sends each to a spot beside it.
class ActionExitCar : public Action {
 public:
  using Action::Action;

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  enum class State { Open, Exit, Close };

  static bool exitVehicle(Car& vehicle);  // returns whether anyone got out
  static bool calculateHumanHomePosition(const Car& vehicle, Human& person);
  static void SendHome(Car& vehicle, Human& person);
  static void ReleaseDog(Car& vehicle, const Human& handler, Human& dog);

  State state = State::Open;
};

}  // namespace vantor::realtimeoperations
