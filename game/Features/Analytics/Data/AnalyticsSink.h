#pragma once
#include <map>

#include "engine/Core/Core.h"

namespace vantor::analytics {

// Writes analytics to a local file, one JSON object per line. Nothing leaves the machine.
class AnalyticsSink {
 public:
  using Parameters = std::map<std::string, Value>;
  static constexpr const char* FileName = "analytics.jsonl";
  static constexpr size_t MostBytes = 256 * 1024;  // beyond this the older half is dropped

  void Write(std::string_view kind, const std::string& name, const Parameters& parameters);

 private:
  void Append(const std::string& line);

  std::optional<size_t> size;  // the file's size, known after the first write
};

}  // namespace vantor::analytics
