/*
 * Writes a log message to the console channel for its level, prefixed with frame data.
 */
#include "game/Core/Logging/Log.h"

#include "engine/Scene/Time.h"

namespace vantor::core {

static constexpr float TargetFrameTime = 1 / 30.f;

void Log::WriteLine(LogLevel level, std::string_view message) {
  const auto channel = level == LogLevel::Error     ? ConsoleLevel::Error
                       : level == LogLevel::Warning ? ConsoleLevel::Warning
                                                    : ConsoleLevel::Plain;
  // Counts in frames of 1/30 s: 0.1 s gives 3, and 0.01 s rounds to 0.
  const float length = std::nearbyint(Time::FrameTime() / TargetFrameTime);  // in frames
  Console::Write(channel, Format("[{0:000};{1}]  {2}", Time::FrameCount() % 1000, length, message));
}

}  // namespace vantor::core
