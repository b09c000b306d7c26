#pragma once

namespace vantor::player {

// What the player's screens need to know of the operation around them.
struct RunningOperation {
  static bool IsLoaded();
  static bool IsTimerStanding();  // it is loaded, but not begun or over already
  static void Pause();            // does nothing outside of an operation
};

}  // namespace vantor::player
