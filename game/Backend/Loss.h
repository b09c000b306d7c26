#pragma once
#include "engine/Net/HttpCall.h"
#include "game/Backend/ErrorResponseData.h"

namespace vantor::backend {

struct ServerBackendWWW;

// Why requests have got no readable answer, and what that means for them.
struct Loss {
  static constexpr int64_t NoConnection = 0, Unreadable = -1, NoAnswer = 408, TooManyRequests = 429, Maintenance = 503;
  static constexpr float LongestWait = 90;  // seconds

  int64_t Status = NoAnswer;  // of HTTP
  bool WasSent = true;        // false if it never left this device

  static Loss Of(const HttpCall& call);

  bool IsTurnedAway() const;  // the server has not even looked at it
  bool HasChangedNothing(const ServerBackendWWW& request) const;
  // Whether the server would do the same, and only once, if it were asked again.
  bool IsSafeToRepeat(const ServerBackendWWW& request) const;
  void Excuse(ServerBackendWWW& request) const;  // if it isn't the request's own fault
  // Notes that the request was lost, and tells whether it may be repeated. What never left this device is tried for as long as the game
  // would wait for an answer, and play goes on meanwhile. All else that is safe is repeated a few times, after a pause.
  bool MayRepeat(ServerBackendWWW& request) const;
  Ptr<ErrorResponseData> Describe(const ServerBackendWWW& request) const;
};

}  // namespace vantor::backend
