#pragma once
#include <functional>
#include <string>

namespace vantor::engine {

// Shows web pages outside of the game.
class Browser {
 public:
  static void Open(const std::string& address);  // web addresses only

  static inline std::function<void(const std::string& address)> Opener;  // set by the program's window; without one nothing opens
};

}  // namespace vantor::engine
