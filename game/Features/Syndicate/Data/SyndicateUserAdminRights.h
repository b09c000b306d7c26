#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// What the player may do with another player.
struct SyndicateUserAdminRights : Object {
  int PlayerId = 0;  // the other's
  std::string ScreenName;
  bool IsMember = false;  // of the player's syndicate
  bool SyndicateAllowsInvitations = false;
  SyndicateRole MyRole = SyndicateRole::None, OtherRole = SyndicateRole::None;
  SyndicateRole PromoteTargetRole = SyndicateRole::None, DegradeTargetRole = SyndicateRole::None;  // what the other would become
};

}  // namespace vantor::syndicate
