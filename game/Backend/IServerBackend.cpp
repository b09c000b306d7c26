#include "game/Backend/IServerBackend.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/Frontend.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

void IServerBackend::Convert(const nlohmann::json& data, const ValueType& type, void* value, bool mayBeEmpty) {
  const bool isEmptyRecord = data.empty() && type.Kind == ValueKind::Pointer;
  if (isEmptyRecord && !mayBeEmpty) throw FormatError("the answer holds no " + type.Name);
  ReadJson(isEmptyRecord ? nlohmann::json::object() : data, type, value);
}

void IServerBackend::OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) {
  Logger(this).LogWarning("Server | {0}", error ? error->ToText() : "No Server response error data available");
  auto& frontend = *Frontend::Current;
  if (!frontend.IsLoaded()) ClearRequests();  // whoever plays loses only what has failed
  // The line may well be in order.
  if (!error || error->Outcome == Outcome::Uncertain) return frontend.Restart("Error.NetworkError", code);
  if (error->HasCode(ResponseError::Codes::Throttled)) return frontend.Restart("Error.ServerBusy");
  frontend.Restart("Error.OutOfStep", code);
}

}  // namespace vantor::backend
