#pragma once
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

// Switches an effect on for the length of the step.
class StartParticleData : public CutsceneElement {
 public:
  std::string targetName;
  FIELDS(StartParticleData, BASE(CutsceneElement), targetName)

 private:
  void Load() override { target = FindTarget(targetName); }
  void OnStepStarted() override { Show(true); }
  void OnStepFinished() override { Show(false); }
  void Show(bool isOn) const {
    if (target) target->SetActive(isOn);
  }

  Ref<SceneObject> target;
};

}  // namespace vantor::cutscene
