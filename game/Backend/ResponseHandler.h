#pragma once
#include <nlohmann/json.hpp>

#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// Reads one answer of the server and gives each request what is its own:
//   {"success": true, "data": …, "version": 7}, {"success": false, "errors": [{"code": …, "error": …}]},
// and for a batch a list of these as the data.
class ResponseHandler {
 public:
  static constexpr int Alone = -1;

  explicit ResponseHandler(std::string_view body);

  // Calls one of the request's callbacks. What can't be handled, be it by the caller, ends in its error callback.
  void HandleResponse(const ServerBackendWWW& request, int batchIndex = Alone) const;

 private:
  const nlohmann::json& FindEnvelope(int batchIndex) const;

  nlohmann::json answer;
  bool isDamaged = false;
};

}  // namespace vantor::backend
