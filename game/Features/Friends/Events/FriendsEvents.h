#pragma once
#include "game/Core/Vectors.h"

namespace vantor::friends {

ENUM(FriendsAction, Init)

ENUM(FriendsEvent, Initialized,
     FriendAdded,  // string: the friend's id, also of the next
     FriendRemoved,
     FriendItemUpdated,  // FriendItem
     FriendListUpdated,  // list of FriendItem, also of the next two
     FriendRequestsUpdated, PlayersFound,
     UpdateOnUpdateOpenFriendRequestsCount)  // int

}  // namespace vantor::friends
