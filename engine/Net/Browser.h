#pragma once
#include <functional>
#include <string>

namespace vantor::engine {

// Shows web pages outside of the game.
class Browser {
 public:
  static void Open(const std::string& address);  // web addresses only

  static inline std::function<void(const std::string& address)> Opener;  // set if the program has a window; otherwise nothing opens
};

}  // namespace vantor::engine
