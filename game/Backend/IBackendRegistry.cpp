#include "game/Backend/IBackendRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

bool IBackendRegistry::Convert(const std::string& key, const nlohmann::json& json, const ValueType& type, void* value) {
  if (json.is_null()) return false;
  try {
    const bool listsRecords = type.Kind == ValueKind::List && type.Element().Record;
    if (listsRecords && json.is_array() && std::ranges::count(json, nlohmann::json()) > 0) throw FormatError("an entry is null");
    ReadJson(json, type, value);
    return true;
  } catch (const FormatError& error) {
    OnMisfit(key, error);
    return false;
  }
}

void IBackendRegistry::OnMisfit(const std::string& key, const FormatError& error) {
  Logger(this).LogError("The stored value of '{0}' counts as missing: {1}", key, error.what());
}

void IBackendRegistry::Write(const std::string& key, const ValueType& type, const void* value, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, WriteJson(type, value), std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend
