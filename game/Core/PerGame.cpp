/*
 * Collects reset callbacks in a function-local static, which exists by its first use, so statics
 * in other files can register during static initialisation.
 */
#include "game/Core/PerGame.h"

#include <vector>

namespace vantor::core {

static std::vector<std::function<void()>>& GetResets() {
  static std::vector<std::function<void()>> resets;
  return resets;
}

void AtRestart(std::function<void()> reset) { GetResets().push_back(std::move(reset)); }

void ResetPerGameState() {
  for (const auto& reset : GetResets()) reset();
}

}  // namespace vantor::core
