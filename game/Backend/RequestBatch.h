#pragma once
#include "engine/Net/HttpCall.h"
#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// What leaves this device together: one HTTP request carries up to ten of those that wait.
struct RequestBatch {
  using Requests = ServerBackendWWW::List;
  static constexpr size_t MaxSize = 10;

  // Changes keep the player's order, and who reads must find what was changed before. A stored value only follows the older ones.
  static bool MustFollow(const ServerBackendWWW& later, const Requests& earlier);
  // Those that can leave now. Only what goes to the game server travels together. Whatever waits for its time holds up those that must
  // follow it.
  static Requests Choose(const Requests& pending, const std::string& serviceApiUrl);

  static std::string GetUrl(const Requests& requests);
  static HttpFields GetFields(const Requests& requests);
};

}  // namespace vantor::backend
