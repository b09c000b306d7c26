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

bool DelayedNetworkRequestManager::HandleNewRequest(ServerBackendWWW& request) {
  const auto found = categories.find(request.Endpoint);
  if (found == categories.end()) return false;
  auto& category = found->second;
  const double now = Time::RealNow();
  if (!category.HasRequests) category.LatestSendTime = now + category.MaximumDelayInSeconds;
  category.SendTime = std::min<double>(now + category.DelayInSeconds, category.LatestSendTime);
  category.HasRequests = true;
  request.Attempts.IsHeldBack = true;
  return true;
}

bool DelayedNetworkRequestManager::IsDue() const {
  return std::ranges::any_of(categories, [](const auto& entry) {
    return entry.second.HasRequests && !entry.second.Unanswered && entry.second.SendTime - Time::RealNow() < MinDelayInSeconds;
  });
}

// A merged request takes the place of the first. The batcher may answer at once, and the callbacks may send more.
void DelayedNetworkRequestManager::Release(Requests& queue) {
  for (auto& [endpoint, category] : categories) {
    if (category.Unanswered || !std::exchange(category.HasRequests, false)) continue;
    Requests burst;
    for (const auto& request : queue)
      if (request->Endpoint == endpoint && request->Attempts.IsHeldBack) burst.push_back(request);
    for (const auto& request : burst) request->Attempts.IsHeldBack = false;
    if (!category.ContentBatcher || burst.empty()) continue;
    std::erase_if(queue, [&](const auto& request) { return std::ranges::find(burst, request) != burst.end(); });
    const auto merged = category.ContentBatcher(burst);
    if (!merged) continue;
    merged->RequestId = burst.front()->RequestId;
    category.Unanswered = merged;
    ServerBackendWWW::Enqueue(queue, merged);
  }
}

}  // namespace vantor::backend
