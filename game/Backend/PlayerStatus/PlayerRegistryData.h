#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::playerstatus {

// Small states that features keep in the player's registry. The comments give their keys.

struct TutorialResponseData : Object {  // "tutorial"
  bool IsTutorialActive = true;
  int TutorialProgress = 0;
  int TutorialSubStepProgress = 0;
  FIELDS(TutorialResponseData, IsTutorialActive, TutorialProgress, TutorialSubStepProgress)
};

struct TutorialSpecialUnitResponseData : Object {  // "tutorial_special_units"
  bool SpecialRescueUnitsRecieved = false;
  bool SpecialFireUnitsRecieved = false;
  FIELDS(TutorialSpecialUnitResponseData, SpecialRescueUnitsRecieved, SpecialFireUnitsRecieved)
};

struct FixedRTEResponseData : Object {  // "fixed_rte"
  bool IsFixedRTESystemActive = false;
  int NextFixedRTEIndex = 0;
  FIELDS(FixedRTEResponseData, IsFixedRTESystemActive, NextFixedRTEIndex)
};

struct OneTimeHintResponseData : Object {  // "Hints"
  std::map<std::string, bool> OneTimeHints;
  FIELDS(OneTimeHintResponseData, OneTimeHints)
};

}  // namespace vantor::backend::playerstatus
