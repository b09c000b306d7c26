#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string>

namespace vantor::backend {

// A registry is a tree of JSON values, addressed by dotted keys: "player.5.counters".
struct ServerRegistryDataUtils {
  // Null if the key does not exist, which is worth a warning only if it was expected to.
  static nlohmann::json FetchRegistryData(const nlohmann::json& data, const std::string& key, bool isExpected = false);
  static void StoreRegistryData(nlohmann::json& data, const std::string& key, nlohmann::json value);

  // The difference to send to a server that has the old values: only what is new or changed. {"ids": [4, 9, 12]} after {"ids": [4, 7, 12]}
  // is {"ids": {"1": 9}}. Deletions cannot be expressed.
  static nlohmann::json RemoveUnchangedTokens(const nlohmann::json& values, const nlohmann::json& oldValues);
};

}  // namespace vantor::backend
