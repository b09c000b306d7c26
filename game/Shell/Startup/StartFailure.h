#pragma once
#include <string>

namespace vantor::shell {

// Why the game failed to reach the HQ. It is reported when the program exits, so it must survive restarts.
struct StartFailure {
  static inline std::string Reason;     // empty if nothing failed
  static inline bool WasShown = false;  // the player has read it in a dialog

  static constexpr const char* DamagedFiles = "Some of the game's files are missing or damaged. Please install it again.";
};

}  // namespace vantor::shell
