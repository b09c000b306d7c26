#include "engine/Core/Console.h"

#include <cstdio>
#include <exception>
#include <vector>

namespace vantor::engine {

static std::vector<const ConsoleSink*>& GetSinks() {
  static std::vector<const ConsoleSink*> sinks;
  return sinks;
}

ConsoleSink::ConsoleSink(Callback callback) : callback(std::move(callback)) { GetSinks().push_back(this); }

ConsoleSink::~ConsoleSink() { std::erase(GetSinks(), this); }

void Console::Write(ConsoleLevel level, std::string_view text) {
  static const char* const marks[] = {"", "warning: ", "error: "};
  std::fprintf(stdout, "%s%.*s\n", marks[static_cast<int>(level)], static_cast<int>(text.size()), text.data());
  if (level != ConsoleLevel::Plain) std::fflush(stdout);
  for (const auto* sink : GetSinks()) try {
      sink->callback(level, text);
    } catch (const std::exception& error) {  // a log file on a full disk must not break whoever logs
      std::fprintf(stdout, "error: %s\n", error.what());
    }
}

}  // namespace vantor::engine
