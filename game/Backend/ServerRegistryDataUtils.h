#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string>

namespace vantor::backend {

// What registries hold is a tree of JSON values. Their keys lead into it, joined by dots: "player.5.counters".
struct ServerRegistryDataUtils {
  static nlohmann::json FetchRegistryData(const nlohmann::json& data, const std::string& key);  // null where nothing is
  static void StoreRegistryData(nlohmann::json& data, const std::string& key, nlohmann::json value);

  // What a server has to hear that knows the old values under their keys: only what is new or has changed.
  // {"ids": [4, 9, 12]} after {"ids": [4, 7, 12]} is {"ids": {"1": 9}}. Nothing tells it to forget a member.
  static nlohmann::json RemoveUnchangedTokens(const nlohmann::json& values, const nlohmann::json& oldValues);
};

}  // namespace vantor::backend
