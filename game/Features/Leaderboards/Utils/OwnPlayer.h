#pragma once

#include <string>

namespace vantor::leaderboards {

// The player's name and flag as the HQ's screen shows them.
struct OwnPlayer {
  static std::string GetName();
  static std::string GetFlag();
};

}  // namespace vantor::leaderboards
