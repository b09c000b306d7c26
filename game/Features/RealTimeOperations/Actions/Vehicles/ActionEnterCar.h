#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

class Car;

// Lets a person who stands at a vehicle open its door and get in. From now on until it gets out, it takes no orders.
class ActionEnterCar : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<VantorGameObject>& vehicle) { Target = vehicle; }
  void DeleteAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  enum class State { Open, Enter, Close };

  void MoveDoor(Car& vehicle, bool open) const;

  State state = State::Open;
};

}  // namespace vantor::realtimeoperations
