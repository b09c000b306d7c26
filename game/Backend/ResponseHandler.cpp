#include "game/Backend/ResponseHandler.h"

#include "engine/Core/Json.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

ResponseHandler::ResponseHandler(std::string_view body) {
  try {
    answer = ParseJson(body);
  } catch (const Error&) {  // its message quotes the input, which may contain a token
    isDamaged = true;
  }
}

static bool IsSuccess(const nlohmann::json& envelope) { return envelope.at("success").get<bool>(); }

const nlohmann::json& ResponseHandler::FindEnvelope(int batchIndex) const {
  if (isDamaged) throw FormatError("the answer is no JSON");
  if (batchIndex == Alone || !IsSuccess(answer)) return answer;  // a refused batch fails every request in it
  const auto& data = answer.at("data");
  if (!data.is_array()) throw FormatError("the answer to a batch is no list");
  return data.at(static_cast<size_t>(batchIndex));
}

static void HandleErrors(const ServerBackendWWW& request, const nlohmann::json& errors) {
  const auto data = New<ErrorResponseData>();
  ReadJson(errors, ValueTypeOf<std::vector<ResponseError>>(), &data->Errors);
  if (!request.OnError) {
    Logger<ResponseHandler>().LogError("[ResponseHandler] #" + std::to_string(request.RequestId) + " " + data->ToText() +
                                       ", endpoint: " + request.Endpoint);
  }
  request.OnError(data);
}

// The response is left out of the logged error, because it may contain a token.
void ResponseHandler::HandleResponse(const ServerBackendWWW& request, int batchIndex) const {
  try {
    const auto& envelope = FindEnvelope(batchIndex);
    if (!IsSuccess(envelope)) return HandleErrors(request, envelope.at("errors"));
    if (!request.OnSuccess) return;
    const auto data = envelope.find("data");
    request.OnSuccess(data == envelope.end() ? nlohmann::json() : *data, envelope.value("version", -1));
  } catch (const std::exception& error) {
    const auto id = "#" + std::to_string(request.RequestId);
    request.OnError(New<ErrorResponseData>(id, "Couldn't handle server response! " + request.Endpoint + ": " + error.what()));
  }
}

}  // namespace vantor::backend
