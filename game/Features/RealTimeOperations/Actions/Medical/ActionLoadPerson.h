#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Human;

ENUM(Vantor_LOAD_PATIENT_STATE, NONE, GO_DOWN, TREAT, TREATED, GO_UP, FINISH)

// The paramedics kneel, put a patient on their stretcher and get up again.
class ActionLoadPerson : public Action {
 public:
  static constexpr float GO_UP_TIME = 3.2f;

  ActionLoadPerson(const Ptr<VantorGameObject>& owner, ActionInsertMode mode);

  Vantor_LOAD_PATIENT_STATE LoadPatientState = Vantor_LOAD_PATIENT_STATE::NONE;
  float PatientLoadTime = 0;  // seconds, with the getting up

  void Init(const Ptr<VantorGameObject>& target);
  float GetPatientLoadPercent() const;  // from 0 to 1

  void CancelAction() override;
  void DeleteAction() override { ReleasePatient(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { ReleasePatient(); }

 private:
  bool IsTakenByOthers(const Human& patient) const;
  void Abort(Human& team);
  void PutOnStretcher(Human& team, Human& patient);
  void ReleasePatient();
};

}  // namespace vantor::realtimeoperations
