#pragma once
#include "engine/Core/Console.h"
#include "game/Core/Logging/Log.h"

namespace vantor::toolbox {

// While it lives, the console's lines up to its level also go to a file of the persistent data, each prefixed with the local time.
class FileLogger {
 public:
  explicit FileLogger(std::string path);
  LogLevel Level = LogLevel::Error;

 private:
  void WriteLog(ConsoleLevel level, std::string_view text) const;

  std::string path;
  ConsoleSink sink;
};

}  // namespace vantor::toolbox
