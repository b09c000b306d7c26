#pragma once
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <string>

namespace vantor::backend {

// A player is either in the tutorial or in the realm "main". Whoever writes one of the two states changes the other, too: its key and
// value.
std::optional<std::pair<std::string, nlohmann::json>> FindImpliedState(const std::string& key, const nlohmann::json& value);

}  // namespace vantor::backend
