#pragma once
#include <exception>

#include "game/Core/PerGame.h"

namespace vantor::core {

// Whether the player's files can be written. The game continues without, and tells the player once.
struct Saving {
  static inline PerGame<bool> HasFailed{false};
  static void ReportFailure(const std::exception& error);
};

}  // namespace vantor::core
