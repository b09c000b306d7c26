#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// The player's relation to a syndicate.
struct SyndicateStatusData : Object {
  std::string Id;  // the syndicate's
  PlayerSyndicateStatus PlayerStatus = PlayerSyndicateStatus::Unknown;
  int Expires = 0;
  SyndicateRole Role = SyndicateRole::None;
  bool HasChat = false;
  bool HasLog = true;
};

// Someone who wants to join.
struct SyndicateUserData : Object {
  std::string PlayerId;
  std::string ScreenName;
  int Created = 0;

  std::string ToText() const override { return PlayerId + "(" + ScreenName + ") at " + std::to_string(Created); }
};

}  // namespace vantor::syndicate
