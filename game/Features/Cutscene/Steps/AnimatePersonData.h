#pragma once
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

// Shows a person for the length of the cutscene; the person collapses when the step starts.
class AnimatePersonData : public CutsceneElement {
 public:
  std::string Name;

  void OnCutscneFinished() override;
  FIELDS(AnimatePersonData, BASE(CutsceneElement), Name)

 private:
  void Load() override { target = FindTarget(Name); }
  void BeforeStart() override;
  void OnStepStarted() override;

  Ref<SceneObject> target;
};

}  // namespace vantor::cutscene
