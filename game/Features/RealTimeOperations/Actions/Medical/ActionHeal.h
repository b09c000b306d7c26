#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Doctor;
class HealthComponent;
class Human;

ENUM(Vantor_HEAL_PERSON_STATE, NONE, GO_DOWN, EXAMINE, USE, GO_UP, FINISH)
ENUM(Vantor_INJURED_TYPE, LAYING, STANDING)

// A doctor kneels beside an injured or dead person, examines it, heals it if it is alive, and gets up again. Nobody is examined twice.
class ActionHeal : public TimedWork {
 public:
  using TimedWork::TimedWork;

  Vantor_HEAL_PERSON_STATE HealState = Vantor_HEAL_PERSON_STATE::NONE;
  Vantor_INJURED_TYPE TargetStateAction = Vantor_INJURED_TYPE::LAYING;  // the posture of the treatment

  void Init(const Ptr<Human>& patient);

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  bool CheckTarget() const;
  void PutCaseDown(Human& doctor);
  void GoDown(Human& doctor);
  void Examine(Human& doctor, Human& patient, float timeElapsed);
  static void HoldHealth(HealthComponent& health);
  void StartHealing(const Doctor& skills, Human& patient);
  void LeavePosture(Human& doctor) const;
  void WaitForFullHealth(Human& patient);
  ActionResult Finish(Human& doctor, Human& patient);
  void PlayCaseSoundIn(Human& doctor, std::string_view animation);

  bool canPlayPutCaseAudio = true;
  float examinePercent = 0;
};

}  // namespace vantor::realtimeoperations
