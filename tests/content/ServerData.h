#pragma once
#include <fstream>
#include <nlohmann/json.hpp>
#include <set>
#include <string>

namespace vantor::content {

using nlohmann::json;

inline json LoadServerData(const std::string& name) {
  std::ifstream file("content/server/" + name + ".json");
  return json::parse(file);
}

// The values of one key over all records of a list.
inline std::set<std::string> Ids(const json& records, const std::string& key = "identifier") {
  std::set<std::string> ids;
  for (const json& record : records) ids.insert(record.at(key));
  return ids;
}

}  // namespace vantor::content
