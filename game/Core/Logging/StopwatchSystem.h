#pragma once
#include <string>

namespace vantor::core {

// Named stopwatches around whatever the player has to wait for. Developers read the times in the log.
class StopwatchSystem {
 public:
  static void Go(const std::string& identifier);
  static float Stop(const std::string& identifier);  // in milliseconds; 0 if it is not running
};

}  // namespace vantor::core
