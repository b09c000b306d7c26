#pragma once
#include <functional>

#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// Queries about the player's own syndicate. They are fired immediately and answered before the call returns.

struct GetLeagueIdData : Object {
  std::function<void(int id)> Callback;  // 0 without a syndicate
};

struct GetSyndicateIdData : Object {
  std::function<void(int id)> Callback;
};

struct SyndicateMember {
  std::string Name;
  int OperationPoints = 0;

  bool operator==(const SyndicateMember&) const = default;
};

struct GetSyndicateMemberData : Object {
  std::function<void(const std::vector<SyndicateMember>& members)> Callback;
};

}  // namespace vantor::syndicate
