#pragma once
#include <map>

#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// Briefly holds back requests to some endpoints, so that a burst is sent together or merged into one request.
class DelayedNetworkRequestManager {
 public:
  using Requests = ServerBackendWWW::List;
  // Merges several requests into one that answers all of them. The next burst waits for its answer, so that no older value comes last.
  using RequestContentBatcher = std::function<Ptr<ServerBackendWWW>(const Requests& requests)>;

  static constexpr float MinDelayInSeconds = 0.1f;
  static constexpr float NoMaximum = std::numeric_limits<float>::infinity();

  // Each request waits this long for another, but a burst never longer than the maximum. A near-zero delay disables it.
  void AddDelayTime(const std::string& endpoint, float delayInSeconds, float maximumDelayInSeconds = NoMaximum,
                    RequestContentBatcher contentBatcher = {});
  bool HandleNewRequest(ServerBackendWWW& request);  // false if the request is not held back
  bool IsDue() const;                                // as soon as one is due, all leave
  void Release(Requests& queue);

 private:
  struct Category {
    float DelayInSeconds;
    float MaximumDelayInSeconds;
    RequestContentBatcher ContentBatcher;
    bool HasRequests = false;
    Ref<ServerBackendWWW> Unanswered;  // the last burst, if it was merged
    double SendTime = 0;
    double LatestSendTime = 0;
  };

  std::map<std::string, Category> categories;
};

}  // namespace vantor::backend
