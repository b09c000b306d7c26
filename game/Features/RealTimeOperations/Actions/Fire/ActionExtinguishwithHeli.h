#pragma once
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguish.h"

namespace vantor::realtimeoperations {

class FireComponent;

// The fire helicopter hovers over the target, puts it out in a set time, and cools the fires around it.
class ActionExtinguishwithHeli : public ActionExtinguish {
 public:
  using ActionExtinguish::ActionExtinguish;

  using ActionExtinguish::Init;
  void Init(const Ptr<VantorGameObject>& target);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void StopWater() override;

 private:
  void SetDropping(bool dropping) const;
  void Douse(const Ptr<VantorGameObject>& object, float degrees) const;
  void PutOutTarget() const;

  float extinguishTime = 0, temperatureAtStart = 0;
  std::vector<Ref<FireComponent>> BurningObjects;  // within reach, whether burning or not
};

}  // namespace vantor::realtimeoperations
