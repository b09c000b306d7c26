#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Shell/WindowManager.h"

namespace vantor::hourglass {

// Shows the hourglass for as long as anybody waits, and explains it to the player if that takes long.
class HourglassSystem : public BackendSystem {
 public:
  void LateUpdate(float seconds) override;
  FIELDS(HourglassSystem, BASE(BackendSystem))

 private:
  Ptr<shell::Window> hourglassWindow;
  double waitingSince = 0;
};

}  // namespace vantor::hourglass
