#pragma once
#include <string>

namespace vantor::shell {

// Why the game has not got as far as the HQ. The program reports it when it ends, so it survives restarts.
struct StartFailure {
  static inline std::string Reason;     // empty if nothing failed
  static inline bool WasShown = false;  // the player has read it in a dialog
};

}  // namespace vantor::shell
