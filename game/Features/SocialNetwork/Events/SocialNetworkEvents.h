#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"

namespace vantor::backend::friends {
struct LinkPlayerAccountData;
}

namespace vantor::socialnetwork {

ENUM(SocialNetworkEvent, Initialized, LoggedIn, LoggedOut, LinkPlayerAccount, FriendsLoaded, FriendAdded, FriendInvited, Unlink)

ENUM(SocialNetworkUIEvent, ConnectToNetworkClicked, SearchFriendsClicked, InviteFacebookFriend)

CARRIES(SocialNetworkEvent::Initialized, SocialNetworkType)
CARRIES(SocialNetworkEvent::LoggedIn, SocialNetworkType)
CARRIES(SocialNetworkEvent::LoggedOut, SocialNetworkType)
CARRIES(SocialNetworkEvent::LinkPlayerAccount, Ptr<backend::friends::LinkPlayerAccountData>)
CARRIES(SocialNetworkEvent::FriendsLoaded, SocialNetworkType)
CARRIES(SocialNetworkEvent::Unlink, std::string)  // the network's short name, "gc"

CARRIES(SocialNetworkUIEvent::ConnectToNetworkClicked, SocialNetworkType)
CARRIES(SocialNetworkUIEvent::InviteFacebookFriend, SocialNetworkType)

}  // namespace vantor::socialnetwork
