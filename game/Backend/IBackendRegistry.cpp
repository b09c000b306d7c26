#include "game/Backend/IBackendRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"

namespace vantor::backend {

bool IBackendRegistry::Convert(const nlohmann::json& json, const ValueType& type, void* value) {
  if (json.is_null()) return false;
  ReadJson(json, type, value);
  return true;
}

void IBackendRegistry::Write(const std::string& key, const ValueType& type, const void* value, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, WriteJson(type, value), std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend
