#include "engine/Core/Console.h"

#include <cstdio>

namespace vantor::engine {

static Console::Sink& CurrentSink() {
  static Console::Sink sink;
  return sink;
}

void Console::SetSink(Sink sink) { CurrentSink() = std::move(sink); }

void Console::Write(ConsoleLevel level, std::string_view text) {
  static const char* const marks[] = {"", "warning: ", "error: "};
  std::fprintf(stdout, "%s%.*s\n", marks[static_cast<int>(level)], static_cast<int>(text.size()), text.data());
  if (level != ConsoleLevel::Plain) std::fflush(stdout);
  if (const auto& sink = CurrentSink()) sink(level, text);
}

}  // namespace vantor::engine
