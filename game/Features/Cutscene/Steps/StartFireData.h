#pragma once
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

ENUM(BurnState, HalfBurnState, FullBurnState)

// Shows flames on a burnable that does not really burn.
class StartFireData : public CutsceneElement {
 public:
  std::string targetName;
  BurnState objectBurnState = BurnState::HalfBurnState;
  bool turnOffAtEnd = false;
  FIELDS(StartFireData, BASE(CutsceneElement), targetName, objectBurnState, turnOffAtEnd)

 private:
  void Load() override;
  void OnStepStarted() override;
  void OnStepFinished() override;

  Ref<SceneObject> target, halfBurnState, fullBurnState;
};

}  // namespace vantor::cutscene
