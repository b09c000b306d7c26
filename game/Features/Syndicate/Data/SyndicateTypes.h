#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// Members' roles, by rank.
ENUM(SyndicateRole, None, Officer, Senior, Vice, Leader)

// Whether a syndicate takes new members.
ENUM(SyndicateStatus, Unknown = -1, Closed, Open)

// The player's relation to a syndicate.
ENUM(PlayerSyndicateStatus, Unknown, Open, Closed, Invited, Applied, Member, Other)

}  // namespace vantor::syndicate
