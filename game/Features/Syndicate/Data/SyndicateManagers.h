#pragma once
#include "game/Features/Syndicate/Data/SyndicateTypes.h"

namespace vantor::syndicate {

// The server's texts of roles and statuses. An unknown text gives the least; valid tells whether it was known.

struct SyndicateRoleManager {
  static SyndicateRole FromString(const std::string& text, bool* valid = nullptr);
};

struct SyndicateStatusManager {
  static SyndicateStatus FromString(const std::string& text, bool* valid = nullptr);
};

struct PlayerSyndicateStatusManager {
  static PlayerSyndicateStatus FromString(const std::string& text, bool* valid = nullptr);
};

}  // namespace vantor::syndicate
