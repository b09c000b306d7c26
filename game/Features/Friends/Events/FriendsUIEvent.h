#pragma once
#include "game/Core/Vectors.h"

namespace vantor::friends {

ENUM(FriendsUIEvent,
     SearchFriendsClicked,   // string: a name
     InviteFriendClicked,    // FriendItemContext
     SendInvitationClicked,  // string: the player's id, also of the next three
     RemoveFriendClicked, AcceptFriendRequest, DenyFriendRequest, OpenedWindow, ClosedWindow, CloseWindow, FriendAdded, FriendRemoved,
     SelectedFriendListChanged)  // bool: friends are shown, not the syndicate

}  // namespace vantor::friends
