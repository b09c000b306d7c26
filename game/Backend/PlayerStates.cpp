#include "game/Backend/PlayerStates.h"

#include <nlohmann/json.hpp>

namespace vantor::backend {

std::optional<std::pair<std::string, nlohmann::json>> FindImpliedState(const std::string& key, const nlohmann::json& value) {
  if (key == "realm" && !value.is_null()) return {{"tutorial.IsTutorialActive", false}};
  if (key != "tutorial" || !value.is_object()) return {};
  return {{"realm", value.value("IsTutorialActive", false) ? nlohmann::json() : "main"}};
}

}  // namespace vantor::backend
