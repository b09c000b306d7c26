#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// Read the server's texts for roles and statuses. An unknown text gives the value with the fewest rights, and clears valid.

struct SyndicateRoleManager {
  static SyndicateRole FromString(const std::string& text, bool* valid = nullptr);
  static bool IsValidString(const std::string& text);

  // What a role may do with the syndicate.
  static bool IsEditingAllowed(SyndicateRole role) { return role > SyndicateRole::Senior; }
  static bool IsEditingOfStatusAllowed(SyndicateRole role) { return role > SyndicateRole::Vice; }
  static bool CanConfirm(SyndicateRole role) { return role > SyndicateRole::Officer; }
  static bool CanInvite(SyndicateRole role) { return role > SyndicateRole::None; }

  // What it may do with a member of another role.
  static bool CanBan(SyndicateRole mine, SyndicateRole other) { return mine > SyndicateRole::Senior && other < mine; }
  static bool CanDegrade(SyndicateRole mine, SyndicateRole other) { return CanBan(mine, other) && other > SyndicateRole::Officer; }
  // Only the leader can promote a member to the leader's own rank.
  static bool CanPromote(SyndicateRole mine, SyndicateRole other) {
    return CanBan(mine, other) && (mine == SyndicateRole::Leader || Increment(other) < mine);
  }

  static SyndicateRole Increment(SyndicateRole role) { return role < SyndicateRole::Leader ? Step(role, 1) : role; }
  static SyndicateRole Decrement(SyndicateRole role) { return role > SyndicateRole::Officer ? Step(role, -1) : role; }

 private:
  static SyndicateRole Step(SyndicateRole role, int ranks) { return static_cast<SyndicateRole>(static_cast<int>(role) + ranks); }
};

struct SyndicateStatusManager {
  static SyndicateStatus FromString(const std::string& text, bool* valid = nullptr);
  static bool IsValidString(const std::string& text);
  static std::string MakeString(SyndicateStatus status) { return CanApply(status) ? "open" : "closed"; }

  static bool CanApply(SyndicateStatus status) { return status == SyndicateStatus::Open; }
  static bool IsLocked(SyndicateStatus status) { return status == SyndicateStatus::Closed; }
};

struct PlayerSyndicateStatusManager {
  static PlayerSyndicateStatus FromString(const std::string& text, bool* valid = nullptr);
  static bool IsValidString(const std::string& text);

  static bool CanApply(PlayerSyndicateStatus status) { return status == PlayerSyndicateStatus::Open; }
  static bool CanLeave(PlayerSyndicateStatus status) { return status == PlayerSyndicateStatus::Member; }
};

}  // namespace vantor::syndicate
