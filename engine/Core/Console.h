#pragma once
#include <functional>
#include <string_view>

namespace vantor::engine {

enum class ConsoleLevel { Plain, Warning, Error };

// The engine's console: one line per message on standard output, with errors and warnings marked.
class Console {
 public:
  static void Write(ConsoleLevel level, std::string_view text);
  static void Print(std::string_view text) { Write(ConsoleLevel::Plain, text); }
  static void Warn(std::string_view text) { Write(ConsoleLevel::Warning, text); }
  static void Error(std::string_view text) { Write(ConsoleLevel::Error, text); }
};

// Receives every console line for as long as it lives: for tests, log files and developer screens.
class ConsoleSink {
 public:
  using Callback = std::function<void(ConsoleLevel level, std::string_view text)>;

  explicit ConsoleSink(Callback callback);
  ConsoleSink(const ConsoleSink&) = delete;
  ~ConsoleSink();

 private:
  friend class Console;
  Callback callback;
};

}  // namespace vantor::engine
