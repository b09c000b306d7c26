#pragma once
#include "game/Shell/Settings/GameSettings.h"

namespace vantor::shell {

// Device models that get a certain quality level whatever their figures say, and those that can't run the game.
struct KnownDevices : GameSettings {
  std::vector<std::string> Low, Medium, High, Unsupported;
  FIELDS(KnownDevices, Low, Medium, High, Unsupported)
};

}  // namespace vantor::shell
