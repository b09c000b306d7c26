/*
 * Combines both players' roles with membership to decide which commands over the other player are
 * open, leaving the rank rules to SyndicateRoleManager.
 */
#pragma once
#include "game/Features/Syndicate/Data/SyndicateManagers.h"

namespace vantor::syndicate {

// What the player may do with another player.
struct SyndicateUserAdminRights : Object {
  int PlayerId = 0;  // the other's
  std::string ScreenName;
  bool IsMember = false;  // of the player's syndicate
  bool SyndicateAllowsInvitations = false;
  SyndicateRole MyRole = SyndicateRole::None, OtherRole = SyndicateRole::None;

  bool CanInvite() const { return SyndicateAllowsInvitations && !IsMember && SyndicateRoleManager::CanInvite(MyRole); }
  bool CanPromote() const { return IsMember && SyndicateRoleManager::CanPromote(MyRole, OtherRole); }
  bool CanDegrade() const { return IsMember && SyndicateRoleManager::CanDegrade(MyRole, OtherRole); }
  bool CanBan() const { return IsMember && SyndicateRoleManager::CanBan(MyRole, OtherRole); }
  // Promoting and degrading both require what banning requires. A Vice facing a Senior may degrade
  // and ban him, but not promote him, as that would reach the Vice's own rank.
  bool CanAdminstrate() const { return CanPromote() || CanDegrade() || CanBan(); }

  // What the other would become.
  SyndicateRole GetPromoteTargetRole() const { return SyndicateRoleManager::Increment(OtherRole); }
  // An Officer stays Officer: degrading doesn't lead to None.
  SyndicateRole GetDegradeTargetRole() const { return SyndicateRoleManager::Decrement(OtherRole); }
};

}  // namespace vantor::syndicate
