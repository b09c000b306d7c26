#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::friends {

class FriendItemContext;

ENUM(FriendsUIEvent, SearchFriendsClicked, InviteFriendClicked, SendInvitationClicked, RemoveFriendClicked, AcceptFriendRequest,
     DenyFriendRequest, OpenedWindow, ClosedWindow, CloseWindow, FriendAdded, FriendRemoved, SelectedFriendListChanged)

CARRIES(FriendsUIEvent::SearchFriendsClicked, std::string)  // a name
CARRIES(FriendsUIEvent::InviteFriendClicked, Ptr<FriendItemContext>)
CARRIES(FriendsUIEvent::SendInvitationClicked, std::string)  // the player's id
CARRIES(FriendsUIEvent::FriendAdded, std::string)            // who gets the player's request
CARRIES(FriendsUIEvent::RemoveFriendClicked, std::string)
CARRIES(FriendsUIEvent::AcceptFriendRequest, std::string)
CARRIES(FriendsUIEvent::DenyFriendRequest, std::string)
CARRIES(FriendsUIEvent::FriendRemoved, std::string)
CARRIES(FriendsUIEvent::SelectedFriendListChanged, bool)  // friends are shown, not the syndicate

}  // namespace vantor::friends
