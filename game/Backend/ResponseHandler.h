#pragma once
#include <nlohmann/json.hpp>

#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// What the server says to a request.
enum class Verdict {
  Done,
  Refused,  // it has changed nothing
  Busy,     // it had no time to look at the request
  Damaged   // nobody can read it
};

// Parses a server response and passes each request its part: {"success": true, "data": …, "version": 7}, {"success": false, "errors":
// [{"code": …, "error": …}]}, and for a batch a list of these as the data.
class ResponseHandler {
 public:
  static constexpr int Alone = -1;

  explicit ResponseHandler(std::string_view body);

  Verdict Judge(int batchIndex = Alone) const;
  // Calls the request's success callback, or returns what its owner has to hear instead: any failure, including one in that callback.
  Ptr<ErrorResponseData> HandleResponse(const ServerBackendWWW& request, int batchIndex = Alone) const;
  static void HandleError(const ServerBackendWWW& request, const Ptr<ErrorResponseData>& error);  // logs it if nobody handles it

 private:
  const nlohmann::json& FindEnvelope(int batchIndex) const;

  nlohmann::json answer;
  bool isDamaged = false;
};

}  // namespace vantor::backend
