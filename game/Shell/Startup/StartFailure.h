#pragma once
#include <string>

namespace vantor::shell {

// Why the game failed to reach the HQ. It is reported when the program exits, so it must survive restarts.
struct StartFailure {
  static inline std::string Reason;           // empty if nothing failed
  static inline bool WasShown = false;        // the player has read it in a dialog
  static inline bool IsServersFault = false;  // and not that of this device's line

  static std::string DescribeDamage();  // of the game's own files
};

}  // namespace vantor::shell
