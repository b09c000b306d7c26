#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Human;

ENUM(Vantor_LOAD_PATIENT_STATE, NONE, GO_DOWN, TREAT, TREATED, GO_UP, FINISH)

// The paramedics kneel, put a patient on their stretcher and get up again.
class ActionLoadPerson : public TimedWork {
 public:
  static constexpr float GO_UP_TIME = 3.2f;  // seconds, at the end of its duration

  using TimedWork::TimedWork;

  Vantor_LOAD_PATIENT_STATE LoadPatientState = Vantor_LOAD_PATIENT_STATE::NONE;

  void Init(const Ptr<VantorGameObject>& target);

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  bool IsTakenByOthers(const Human& patient) const;
  void Abort(Human& team);
  void PutOnStretcher(Human& team, Human& patient);
};

}  // namespace vantor::realtimeoperations
