#pragma once
#include <string_view>

#include "engine/Core/Core.h"

namespace vantor::core {

ENUM(LogLevel, None, Error, Warning, Info, Debug, All = 4)

// The logger of one class. Each line is prefixed with the frame's number and length: "[042;2]  ".
class Log {
 public:
  explicit Log(LogLevel level) : Level(level) {}
  LogLevel Level;  // messages above this level are dropped

  void LogError(std::string_view message) const { Write(LogLevel::Error, message); }
  void LogWarning(std::string_view message) const { Write(LogLevel::Warning, message); }
  void LogInfo(std::string_view message) const { Write(LogLevel::Info, message); }
  void LogDebug(std::string_view message) const { Write(LogLevel::Debug, message); }

 private:
  void Write(LogLevel level, std::string_view message) const;
};

}  // namespace vantor::core

namespace vantor {
using core::Log;
using core::LogLevel;
}  // namespace vantor
