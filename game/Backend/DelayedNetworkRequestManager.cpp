#include "game/Backend/DelayedNetworkRequestManager.h"

#include "engine/Scene/Time.h"

namespace vantor::backend {

void DelayedNetworkRequestManager::AddDelayTime(const std::string& endpoint, float delayInSeconds, float maximumDelayInSeconds,
                                                RequestContentBatcher contentBatcher) {
  if (delayInSeconds <= MinDelayInSeconds) return void(categories.erase(endpoint));
  auto& category = categories[endpoint];
  category.DelayInSeconds = delayInSeconds;
  category.MaximumDelayInSeconds = maximumDelayInSeconds;
  category.ContentBatcher = std::move(contentBatcher);
}

bool DelayedNetworkRequestManager::HandleNewRequest(const Ptr<ServerBackendWWW>& request) {
  const auto found = categories.find(request->Endpoint);
  if (found == categories.end()) return false;
  auto& category = found->second;
  const double now = Time::RealNow();
  if (!category.HasRequests) category.LatestSendTime = now + category.MaximumDelayInSeconds;
  category.SendTime = std::min<double>(now + category.DelayInSeconds, category.LatestSendTime);
  category.HasRequests = true;
  waiting.push_back(request);
  return true;
}

bool DelayedNetworkRequestManager::IsDue() const {
  return std::ranges::any_of(categories, [](const auto& entry) {
    return entry.second.HasRequests && entry.second.SendTime - Time::RealNow() < MinDelayInSeconds;
  });
}

DelayedNetworkRequestManager::Requests DelayedNetworkRequestManager::Release() {
  const auto requests = std::exchange(waiting, {});
  Clear();
  Requests released;
  for (auto next = requests.begin(); next != requests.end();) {
    const auto& endpoint = (*next)->Endpoint;
    const auto end = std::find_if(next, requests.end(), [&](const auto& request) { return request->Endpoint != endpoint; });
    const auto category = categories.find(endpoint);
    if (category != categories.end() && category->second.ContentBatcher)
      released.push_back(category->second.ContentBatcher({next, end}));
    else
      released.insert(released.end(), next, end);
    next = end;
  }
  std::erase(released, nullptr);  // a batcher found nothing to send
  return released;
}

void DelayedNetworkRequestManager::Clear() {
  waiting.clear();
  for (auto& [endpoint, category] : categories) category.HasRequests = false;
}

}  // namespace vantor::backend
