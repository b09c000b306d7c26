#pragma once
#include <string_view>

#include "engine/Core/Core.h"
#include "engine/Core/TextFormat.h"

namespace vantor::core {

ENUM(LogLevel, None, Error, Warning, Info, Debug, All = 4)

// The logger of one class. A message is a pattern for Format, which is filled only if the level is logged:
//   Logger(this).LogInfo("{0} blueprint(s) loaded.", count);
// The same holds for an argument's ToText, and for a function passed as an argument.
// Each line is prefixed with the frame's number and length: "[042;2]  ".
class Log {
 public:
  explicit Log(LogLevel level) : Level(level) {}
  LogLevel Level;  // messages above this level are dropped

  void LogError(std::string_view message, const auto&... arguments) const { Write(LogLevel::Error, message, arguments...); }
  void LogWarning(std::string_view message, const auto&... arguments) const { Write(LogLevel::Warning, message, arguments...); }
  void LogInfo(std::string_view message, const auto&... arguments) const { Write(LogLevel::Info, message, arguments...); }
  void LogDebug(std::string_view message, const auto&... arguments) const { Write(LogLevel::Debug, message, arguments...); }

 private:
  void Write(LogLevel level, std::string_view pattern, const auto&... arguments) const {
    if (level <= Level) WriteLine(level, Format(pattern, Evaluate(arguments)...));
  }
  void Write(LogLevel level, std::string_view message) const {
    if (level <= Level) WriteLine(level, message);
  }
  static decltype(auto) Evaluate(const auto& argument) {
    if constexpr (requires { argument.ToText(); })
      return argument.ToText();
    else if constexpr (requires { argument(); })
      return argument();
    else
      return (argument);
  }
  static void WriteLine(LogLevel level, std::string_view message);
};

}  // namespace vantor::core

namespace vantor {
using core::Log;
using core::LogLevel;
}  // namespace vantor
