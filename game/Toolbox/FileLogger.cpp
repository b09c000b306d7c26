#include "game/Toolbox/FileLogger.h"

#include <ctime>

#include "engine/Core/TextValue.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"

namespace vantor::toolbox {

FileLogger::FileLogger(std::string path)
    : path(std::move(path)), sink([this](ConsoleLevel level, std::string_view text) { WriteLog(level, text); }) {}

void FileLogger::WriteLog(ConsoleLevel level, std::string_view text) const {
  const auto needed = level == ConsoleLevel::Error ? LogLevel::Error : level == ConsoleLevel::Warning ? LogLevel::Warning : LogLevel::Info;
  if (Level < needed) return;
  const std::time_t now = Time::UtcMilliseconds() / 1000;
  std::tm date;
  char stamp[32];
  std::strftime(stamp, sizeof stamp, "%F %T ", localtime_r(&now, &date));
  for (const auto& line : Split(text, '\n')) Files::Persistent().Append(path, stamp + line + '\n');
}

}  // namespace vantor::toolbox
