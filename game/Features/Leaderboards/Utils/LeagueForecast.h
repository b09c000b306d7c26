#pragma once

namespace vantor::leaderboards {

// Shows how the running season would end for the player and the syndicate if it ended now.
struct LeagueForecast {
  static void QueueWindows();  // one for each league whose table is loaded
};

}  // namespace vantor::leaderboards
