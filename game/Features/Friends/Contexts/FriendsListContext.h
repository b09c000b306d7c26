#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::friends {

// A friend, a request, or a player that was found.
class FriendItemContext : public GameContext {
 public:
  std::string Id;
  bool IsRequest = false;
  bool ContextMenuEnabled = true;

  Property<std::string> Name, Title, Flag, Social, ProfilePicture;
  Property<int> Level, ParagonLevel, HQLevel, Medals, ACP, Emblem;
  Property<bool> HasParagonLevel;
  Property<bool> IsFriend, IsEmpty, Pending, IsSyndicateMember;
  Property<bool> ShowFriend, ShowFriendRequest, ShowFriendMenu;
  Property<std::string> RettungsBund;
  FIELDS(FriendItemContext, BASE(GameContext), Name, Title, Flag, Social, ProfilePicture, Level, ParagonLevel, HQLevel, Medals, ACP, Emblem,
         HasParagonLevel, IsFriend, IsEmpty, Pending, IsSyndicateMember, ShowFriend, ShowFriendRequest, ShowFriendMenu, RettungsBund)
};

class FriendsListContext : public GameContext {
 public:
  Collection<Ptr<FriendItemContext>> FriendItems, FriendRequestItems;
  Collection<Ptr<FriendItemContext>> AllFriendItems;  // both, sorted
  Property<bool> NoFriends;

  Collection<Ptr<FriendItemContext>> SearchedPlayerItems;
  Property<bool> ShowNoPlayersFound;
  Property<std::string> SearchFriendField, SelectedItemName, SelectedItemTitle;

  Property<bool> ShowFriendsList{true}, ShowTabFriends{true}, ShowTabRequestFriends, ShowFriendProfile;
  Property<bool> IsFacebookLoggedIn, IsGameCenterLoggedIn, IsIOSDevice{true};
  FIELDS(FriendsListContext, BASE(GameContext), FriendItems, FriendRequestItems, AllFriendItems, NoFriends, SearchedPlayerItems,
         ShowNoPlayersFound, SearchFriendField, SelectedItemName, SelectedItemTitle, ShowFriendsList, ShowTabFriends, ShowTabRequestFriends,
         ShowFriendProfile, IsFacebookLoggedIn, IsGameCenterLoggedIn, IsIOSDevice)
};

}  // namespace vantor::friends
