#include "game/Features/Analytics/Data/AnalyticsSink.h"

#include <nlohmann/json.hpp>

#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::analytics {

static nlohmann::json ToNumberOrText(const Value& value) {
  if (value.Is<int>()) return value.As<int>();
  if (value.Is<float>()) return value.As<float>();
  return value.ToText();
}

void AnalyticsSink::Write(std::string_view kind, const std::string& name, const Parameters& parameters) {
  nlohmann::json entry{{"time", Time::UtcMilliseconds()}, {"kind", kind}, {"name", name}};
  for (const auto& [key, value] : parameters) entry["parameters"][key] = ToNumberOrText(value);
  try {
    Append(entry.dump() + "\n");
  } catch (const std::exception& error) {  // statistics must never stop the game
    Logger<AnalyticsSink>().LogInfo("Analytics were not stored: {0}", error.what());
  }
}

void AnalyticsSink::Append(const std::string& line) {
  auto& files = Files::Persistent();
  if (!size || *size + line.size() > MostBytes) {
    auto text = files.Read(FileName).value_or("");
    if (text.size() + line.size() > MostBytes) {
      const auto lineEnd = text.find('\n', text.size() / 2);
      text = lineEnd == text.npos ? "" : text.substr(lineEnd + 1);
      files.Write(FileName, text);
    }
    size = text.size();
  }
  files.Append(FileName, line);
  *size += line.size();
}

}  // namespace vantor::analytics
