#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::friends {

struct FriendItem;

ENUM(FriendsAction, Init)

ENUM(FriendsEvent, Initialized, FriendAdded, FriendRemoved, FriendItemUpdated, FriendListUpdated, FriendRequestsUpdated, PlayersFound,
     UpdateOnUpdateOpenFriendRequestsCount)

CARRIES(FriendsEvent::FriendAdded, std::string)  // the friend's id
CARRIES(FriendsEvent::FriendRemoved, std::string)
CARRIES(FriendsEvent::FriendItemUpdated, Ptr<FriendItem>)
CARRIES(FriendsEvent::FriendListUpdated, Ptr<List<Ptr<FriendItem>>>)
CARRIES(FriendsEvent::FriendRequestsUpdated, Ptr<List<Ptr<FriendItem>>>)
CARRIES(FriendsEvent::PlayersFound, Ptr<List<Ptr<FriendItem>>>)
CARRIES(FriendsEvent::UpdateOnUpdateOpenFriendRequestsCount, int)

}  // namespace vantor::friends
