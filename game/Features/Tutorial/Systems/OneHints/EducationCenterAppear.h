#pragma once
#include "game/Features/Tutorial/Systems/OneHints/DefaultOneTimeHint.h"

namespace vantor::tutorial {

// Moves the camera to the new education center and lights its fireworks before the text is shown.
class EducationCenterAppear : public DefaultOneTimeHint {
 public:
  using DefaultOneTimeHint::DefaultOneTimeHint;
  bool PlayHint() override;

 private:
  bool hasMovedCamera = false;
};

}  // namespace vantor::tutorial
