#pragma once
#include <map>

#include "engine/Core/Core.h"

namespace vantor::analytics {

// Where analytics end: a file on this device with one JSON object a line. Nothing leaves the machine.
class AnalyticsSink {
 public:
  using Parameters = std::map<std::string, Value>;
  static constexpr const char* FileName = "analytics.jsonl";
  static constexpr size_t MostBytes = 256 * 1024;  // beyond this the older half is dropped

  void Write(std::string_view kind, const std::string& name, const Parameters& parameters);

 private:
  void Append(const std::string& line);

  std::optional<size_t> size;  // of the file, known from the first write on
};

}  // namespace vantor::analytics
