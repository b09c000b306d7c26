#include "game/Backend/IServerBackend.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend {

void IServerBackend::Convert(const nlohmann::json& data, const ValueType& type, void* value) {
  if (data.empty() && type.Kind == ValueKind::Pointer) throw FormatError("the answer holds no " + type.Name);
  ReadJson(data, type, value);
}

void IServerBackend::OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) {
  Logger(this).LogWarning("Server | {0}", error ? error->ToText() : "No Server response error data available");
  ClearRequests();
  // The line may well be in order.
  if (!error || error->IsUnreadable()) return WindowUtils::ShowNetworkErrorDialog(code);
  const bool isBusy = error->HasCode(ResponseError::Codes::Throttled);
  WindowUtils::ShowRestartDialog(isBusy ? "Error.ServerBusy" : "Error.OutOfStep " + std::to_string(static_cast<int>(code)) + "-Error");
}

}  // namespace vantor::backend
