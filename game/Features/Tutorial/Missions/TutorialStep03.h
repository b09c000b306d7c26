#pragma once
#include "game/Features/Tutorial/Missions/OperationStep.h"

namespace vantor::tutorial {

// The second operation: calling units in, the hose, and two patients for one ambulance.
class TutorialStep03 : public OperationStep {
 public:
  void Update() override;
  Guidance GetGuidance(const OperationHintController& guide) const override;

 protected:
  void CreateSubSteps() override;
  void SetEventListeners() override;

 private:
  void Welcome();
  void AddPatientSubSteps(const std::array<TutorialStepEvent, 5>& ids, std::function<void()> onStart);
  void IgnoreSecondPatient(bool isIgnored);
  Guidance CallIn(HintId hint, Screen list, EventWith<bool> listArrow, EventWith<bool> itemArrow) const;
  void OnUnitCalledIn(const std::string& unitType);
  void OnAlertMenuChanged(const core::GameEvent& event) { alertMenu = event.EventType; }

  Ref<rto::VantorGameObject> barn, firstPatient, secondPatient;
  std::set<std::string> calledIn;
  EnumValue alertMenu = Screen::AlertMenuClosed;  // the last report of the call-in panel
};

}  // namespace vantor::tutorial
