#pragma once
#include <map>

#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// Holds the requests of some endpoints back for a moment, so that a burst of them leaves together, or as a single one.
class DelayedNetworkRequestManager {
 public:
  using Requests = std::vector<Ptr<ServerBackendWWW>>;
  // Makes one request that stands for several and answers all of them.
  using RequestContentBatcher = std::function<Ptr<ServerBackendWWW>(const Requests& requests)>;

  static constexpr float MinDelayInSeconds = 0.1f;
  static constexpr float NoMaximum = std::numeric_limits<float>::infinity();

  // Each request waits so long for a further one, but a burst no longer than the maximum. Hardly any delay stands for none.
  void AddDelayTime(const std::string& endpoint, float delayInSeconds, float maximumDelayInSeconds = NoMaximum,
                    RequestContentBatcher contentBatcher = {});
  bool HandleNewRequest(const Ptr<ServerBackendWWW>& request);  // false: nothing holds it back
  bool IsDue() const;                                           // the first one that is due takes all others with it
  Requests Release();
  void Clear();

 private:
  struct Category {
    float DelayInSeconds;
    float MaximumDelayInSeconds;
    RequestContentBatcher ContentBatcher;
    bool HasRequests = false;
    double SendTime = 0;
    double LatestSendTime = 0;
  };

  std::map<std::string, Category> categories;
  Requests waiting;
};

}  // namespace vantor::backend
