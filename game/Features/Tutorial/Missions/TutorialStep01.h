#pragma once
#include "game/Features/Tutorial/Missions/OperationStep.h"

namespace vantor::tutorial {

// The first operation: the camera, the objectives, and one order each for firefighter, doctor, paramedics and ambulance.
class TutorialStep01 : public OperationStep {
 public:
  Guidance GetGuidance(const OperationHintController& guide) const override;

 protected:
  void CreateSubSteps() override;
  void SetEventListeners() override;

 private:
  CommandLesson GetExtinguisherLesson() const;
  void Welcome();
  void StartExtinguishing();
  void HandOver();
  void OnCameraWasScrolled(float amount);
  void OnZoomDelta(float change);

  Ref<rto::VantorGameObject> transformerhouse, engineer;
  float dragDelta = 0, zoomDelta = 0;
};

}  // namespace vantor::tutorial
