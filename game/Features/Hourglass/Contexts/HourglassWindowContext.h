#pragma once
#include "game/Shell/WindowContext.h"

namespace vantor::hourglass {

// The window that blocks the player while the game waits for the server.
class HourglassWindowContext : public shell::WindowContext {
 public:
  static constexpr const char* Id = "Hourglass";

  void OnClose() { Close(false); }
  FIELDS(HourglassWindowContext, BASE(shell::WindowContext), OnClose)
};

}  // namespace vantor::hourglass
