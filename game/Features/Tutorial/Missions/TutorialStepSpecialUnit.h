#pragma once
#include "game/Features/Tutorial/Missions/OperationStep.h"

namespace vantor::tutorial {

// Teaches a helicopter in an ordinary operation: the rescue helicopter and the shears in one of the two, else the fire helicopter.
class TutorialStepSpecialUnit : public OperationStep {
 public:
  void Update() override;
  Guidance GetGuidance(const OperationHintController& guide) const override;

 protected:
  void CreateSubSteps() override;
  void SetEventListeners() override;
  void OnEnded() override;

 private:
  void InitTutorialSpecialRescueUnit();
  void InitTutorialSpecialFireUnit();
  void PrepareScreen(bool hasHelicopter);
  void IntroduceRescueHelicopter();
  void IntroduceFireHelicopter();
  void ChoosePatient();
  void KeepOneBurningTarget();
  void QueueChargeGiveAways(int freeCharges, const std::string& boosterId);
  void FreePlay();
  void ReleaseOtherPatients();
  Guidance CallFireEngine() const;

  void OnUnitCalledIn(const std::string& unitType);
  void OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes);
  void OnAlertMenuFWOpened() { isFireListOpen = true; }
  void OnAlertMenuLeft() { isFireListOpen = false; }
  void OnSpecialForceWasUsed() { Queue(TutorialEvent::SpecialForceCalledIn); }
  void OnSpezialUnitWasNotUse();
  void OnInsufficientCredits();
  void OnOperationFinished();

  Ref<rto::VantorGameObject> injured, burning;
  std::vector<Ref<rto::VantorGameObject>> otherInjured;
  std::set<std::string> calledIn;
  bool isFireListOpen = false;
  double giftTime = 0, freePlayStart = 0;
};

}  // namespace vantor::tutorial
