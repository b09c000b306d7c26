#include "game/Backend/RequestBatch.h"

#include <nlohmann/json.hpp>

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/LoginRequest.h"

namespace vantor::backend {

using auth::AuthStorage;
using auth::LoginRequest;

bool RequestBatch::MustFollow(const ServerBackendWWW& later, const Requests& earlier) {
  return std::ranges::any_of(earlier, [&](const auto& request) {
    return later.Endpoint == request->Endpoint || (request->IsChange() && later.Kind != RequestKind::Store);
  });
}

RequestBatch::Requests RequestBatch::Choose(const Requests& pending, const std::string& serviceApiUrl) {
  Requests chosen, waiting;
  const auto fits = [&](const ServerBackendWWW& next) {
    const auto& first = *chosen.front();
    return AuthStorage::Authenticated && first.BaseUrl == serviceApiUrl && next.BaseUrl == first.BaseUrl &&
           first.Type == RequestType::POST && next.Type == first.Type && next.Authorization == first.Authorization && !first.TravelsAlone &&
           !next.TravelsAlone && LoginRequest::GetAccount(next) == LoginRequest::GetAccount(first);
  };
  for (const auto& request : pending) {
    const bool isTooEarly = request->Kind != RequestKind::Store && PlaceInQueue::IsKeptBefore(request->RequestId);
    if (isTooEarly || !request->Attempts.MayLeave() || MustFollow(*request, waiting)) {
      if (request->Asking != Asking::UntilAnswered) waiting.push_back(request);
      continue;
    }
    if (chosen.size() == MaxSize || (!chosen.empty() && !fits(*request))) break;
    chosen.push_back(request);
  }
  return chosen;
}

std::string RequestBatch::GetUrl(const Requests& requests) {
  const auto& first = *requests.front();
  return first.BaseUrl + (requests.size() > 1 ? "do/batch" : first.Endpoint);
}

// [["hq/collect", {"item_id": "7"}], ["user/counters", {}]]
static std::string WriteBatch(const ServerBackendWWW::List& requests) {
  auto batch = nlohmann::ordered_json::array();
  for (const auto& request : requests) {
    auto fields = nlohmann::ordered_json::object();
    for (const auto& [name, value] : request->Fields) fields[name] = value;
    batch.push_back(nlohmann::ordered_json::array({request->Endpoint, fields}));
  }
  return batch.dump(-1, ' ', false, nlohmann::ordered_json::error_handler_t::replace);
}

HttpFields RequestBatch::GetFields(const Requests& requests) {
  if (requests.size() == 1) return requests.front()->Fields;
  return {{"json", WriteBatch(requests)}};
}

}  // namespace vantor::backend
