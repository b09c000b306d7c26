#pragma once
#include "game/Core/Vectors.h"

namespace vantor::socialnetwork {

ENUM(SocialNetworkEvent,
     Initialized,  // SocialNetworkType, also of the next two
     LoggedIn, LoggedOut,
     LinkPlayerAccount,  // LinkPlayerAccountData
     FriendsLoaded,      // SocialNetworkType
     FriendAdded, FriendInvited,
     Unlink)  // string: the network's short name, "gc"

ENUM(SocialNetworkUIEvent,
     ConnectToNetworkClicked,  // SocialNetworkType
     SearchFriendsClicked,
     InviteFacebookFriend)  // SocialNetworkType

}  // namespace vantor::socialnetwork
