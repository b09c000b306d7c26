#pragma once
#include <nlohmann/json_fwd.hpp>
#include <string_view>

#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

// Converts described records to and from JSON. Unknown members are ignored, missing ones keep their defaults, and null clears a field.
// Members without a KEY match case-insensitively. Numbers and strings convert into each other if nothing is lost; any other type mismatch
// throws a FormatError that names the member.
void ReadJson(const nlohmann::json& json, Object& record);
void ReadJson(const nlohmann::json& json, const ValueType& type, void* value);
nlohmann::json WriteJson(const Object& record);
nlohmann::json WriteJson(const ValueType& type, const void* value);

nlohmann::json ParseJson(std::string_view text);  // throws a FormatError

template <class T>
Ptr<T> FromJson(const nlohmann::json& json) {
  auto record = New<T>();
  ReadJson(json, *record);
  return record;
}

}  // namespace vantor::engine
