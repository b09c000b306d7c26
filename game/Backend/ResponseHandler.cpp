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

static std::string GetId(const ServerBackendWWW& request) { return "#" + std::to_string(request.RequestId); }

void ResponseHandler::HandleError(const ServerBackendWWW& request, const Ptr<ErrorResponseData>& error) {
  if (!request.OnError)
    Logger<ResponseHandler>().LogError("[ResponseHandler] {0} {1}, endpoint: {2}", GetId(request), error->ToText(), request.Endpoint);
  request.OnError(error);
}

static void HandleSuccess(const ServerBackendWWW& request, const nlohmann::json& envelope) {
  if (!request.OnSuccess) return;
  Logger<ResponseHandler>().LogDebug("[ResponseHandler] {0} Response: Data received", [&] { return GetId(request); });
  const auto data = envelope.find("data");
  request.OnSuccess(data == envelope.end() ? nlohmann::json() : *data, envelope.value("version", -1));
}

static Ptr<ErrorResponseData> ReadErrors(const nlohmann::json& errors) {
  const auto data = New<ErrorResponseData>();
  ReadJson(errors, ValueTypeOf<std::vector<ResponseError>>(), &data->Errors);
  return data;
}

Verdict ResponseHandler::Judge(int batchIndex) const {
  auto verdict = Verdict::Damaged;
  try {
    const auto& envelope = FindEnvelope(batchIndex);
    if (IsSuccess(envelope)) return Verdict::Done;
    verdict = Verdict::Refused;
    if (ReadErrors(envelope.at("errors"))->HasCode(ResponseError::Codes::Throttled)) verdict = Verdict::Busy;
  } catch (const std::exception&) {  // it is reported when the response is handled
  }
  return verdict;
}

// The response is left out of the logged error, because it may contain a token.
Ptr<ErrorResponseData> ResponseHandler::HandleResponse(const ServerBackendWWW& request, int batchIndex) const {
  try {
    const auto& envelope = FindEnvelope(batchIndex);
    if (!IsSuccess(envelope)) return ReadErrors(envelope.at("errors"));
    HandleSuccess(request, envelope);
    return nullptr;
  } catch (const std::exception& error) {
    return New<ErrorResponseData>(GetId(request), "Couldn't handle server response! " + request.Endpoint + ": " + error.what(),
                                  request.Kind == RequestKind::Read ? Outcome::Refused : Outcome::Uncertain);
  }
}

}  // namespace vantor::backend
