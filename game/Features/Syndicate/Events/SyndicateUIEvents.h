#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// What the player wants on the syndicate's screens. Beside each value stands its data.
ENUM(SyndicateUIEvent,
     ReloadMySyndicate,  // bool: what is known is enough; or none
     LoadSuggestions,
     ShowDetails,  // the syndicate's id
     Search,       // string
     GetByName,    // string: a title, also of the next
     CheckTitle,
     Create,  // CreateSyndicateData
     Apply,   // string: the syndicate's id, also of the next
     AcceptInvitation, Leave, Edit, SearchMode, Back,
     Save,          // UpdateSyndicateData
     IconSelected,  // int
     LoadPlayerApplications,
     Confirm,  // string: a player's id, also of the rest
     Reject, Invite, Promote, Degrade, Ban)

// The data is the server's error, with code and message.
ENUM(SyndicateErrorEvent, SaveError, CreateError, RequestUnitsError)

ENUM(SyndicateUserAdminUIEvent, Close)

}  // namespace vantor::syndicate
