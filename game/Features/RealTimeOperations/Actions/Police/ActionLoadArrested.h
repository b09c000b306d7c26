#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Car;
class Human;

// Puts the officer's prisoner into the vehicle. A policeman gets in with him; the special forces return to their places.
class ActionLoadArrested : public Action {
 public:
  using Action::Action;

  Ref<Human> Arrested;

  void Init(const Ptr<Car>& vehicle);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  void Board(Car& vehicle, bool throughRear) const;
};

}  // namespace vantor::realtimeoperations
