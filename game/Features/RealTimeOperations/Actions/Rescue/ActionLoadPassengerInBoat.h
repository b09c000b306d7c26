#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Cable;
class Human;

// Lets the rescue boat take a drowning person aboard.
class ActionLoadPassengerInBoat : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<Human>& person);  // reserves the person

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void HaulIn(Human& person) const;
  float GetDistanceAlongside(glm::vec3 toBoat) const;

  Ref<Cable> lifeline;
  glm::vec3 startPosition{0};  // the swimmer's
};

}  // namespace vantor::realtimeoperations
