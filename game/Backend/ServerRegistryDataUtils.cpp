#include "game/Backend/ServerRegistryDataUtils.h"

#include <nlohmann/json.hpp>

#include "engine/Core/TextValue.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

using Json = nlohmann::json;

Json ServerRegistryDataUtils::FetchRegistryData(const Json& data, const std::string& key, bool isExpected) {
  const auto* value = &data;
  for (const auto& part : Split(key, '.')) {
    if (!value->is_object() || !value->contains(part)) {
      const auto problem = value->is_object() ? "Property " + part + " not found." : "Expected object to get property " + part + ".";
      if (isExpected) Logger<ServerRegistryDataUtils>().LogWarning(problem);
      return nullptr;
    }
    value = &value->at(part);
  }
  return *value;
}

void ServerRegistryDataUtils::StoreRegistryData(Json& data, const std::string& key, Json value) {
  auto* place = &data;
  for (const auto& part : Split(key, '.')) {
    if (!place->is_object()) *place = Json::object();
    place = &(*place)[part];
  }
  *place = std::move(value);
}

static Json RemoveUnchangedMembers(const Json& value, const Json& oldValue) {
  if (!value.is_object() || !oldValue.is_object()) return value;
  auto changes = Json::object();
  for (const auto& [name, member] : value.items()) {
    const auto old = oldValue.find(name);
    if (old == oldValue.end())
      changes[name] = member;
    else if (member != *old)
      if (auto change = RemoveUnchangedMembers(member, *old); change != Json::object()) changes[name] = std::move(change);
  }
  return changes;
}

// A list of unchanged length is reduced to its changed indices, unless all of them have changed.
static Json RemoveUnchangedElements(const Json& list, const Json& oldList) {
  auto changes = Json::object();
  for (size_t i = 0; i < list.size(); ++i)
    if (list[i] != oldList[i]) changes[std::to_string(i)] = list[i];
  return changes.size() < list.size() ? changes : list;
}

Json ServerRegistryDataUtils::RemoveUnchangedTokens(const Json& values, const Json& oldValues) {
  auto changes = RemoveUnchangedMembers(values, oldValues);
  for (auto& [key, change] : changes.items()) {
    const auto old = oldValues.find(key);
    if (change.is_array() && old != oldValues.end() && old->is_array() && old->size() == change.size())
      change = RemoveUnchangedElements(change, *old);
  }
  return changes;
}

}  // namespace vantor::backend
