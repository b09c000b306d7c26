#pragma once
#include <functional>
#include <string_view>

namespace vantor::engine {

enum class ConsoleLevel { Plain, Warning, Error };

// The engine's console: one line a message on the standard output, errors and warnings marked.
// Sinks see every line as well (tests, log files, developer screens).
class Console {
 public:
  using Sink = std::function<void(ConsoleLevel level, std::string_view text)>;

  static void Write(ConsoleLevel level, std::string_view text);
  static void Print(std::string_view text) { Write(ConsoleLevel::Plain, text); }
  static void Warn(std::string_view text) { Write(ConsoleLevel::Warning, text); }
  static void Error(std::string_view text) { Write(ConsoleLevel::Error, text); }

  static void SetSink(Sink sink);
};

}  // namespace vantor::engine
