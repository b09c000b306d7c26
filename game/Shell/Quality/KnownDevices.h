#pragma once
#include "game/Core/GameSettings.h"

namespace vantor::shell {

// Device models with a fixed quality level regardless of their hardware, and those that cannot run the game.
struct KnownDevices : GameSettings {
  std::vector<std::string> Low, Medium, High, Unsupported;
  FIELDS(KnownDevices, Low, Medium, High, Unsupported)
};

}  // namespace vantor::shell
