/*
 * Measures named time spans with a shared map from identifier to start time, which Go fills and
 * Stop empties.
 */
#include "game/Core/Logging/StopwatchSystem.h"

#include <chrono>

#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

using StopwatchClock = std::chrono::steady_clock;  // a single frame can take long

static std::map<std::string, StopwatchClock::time_point> running;

// Calling this again for a running identifier restarts its measurement.
void StopwatchSystem::Go(const std::string& identifier) { running[identifier] = StopwatchClock::now(); }

float StopwatchSystem::Stop(const std::string& identifier) {
  // Takes the entry out, so a second Stop without a new Go returns 0.
  const auto watch = running.extract(identifier);
  if (!watch) return 0;
  const auto took = std::chrono::duration<float, std::milli>(StopwatchClock::now() - watch.mapped()).count();
  Logger<StopwatchSystem>().LogDebug("{0}: {1:0} ms", identifier, took);
  return took;
}

}  // namespace vantor::core
