#include "game/Backend/IServerBackend.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"

namespace vantor::backend {

void IServerBackend::Convert(const nlohmann::json& data, const ValueType& type, void* value) {
  if (data.is_null() && type.Kind == ValueKind::Pointer) throw FormatError("the answer holds no " + type.Name);
  ReadJson(data, type, value);
}

}  // namespace vantor::backend
