#pragma once

#include "game/Shell/GameContext.h"

namespace vantor::friends {

struct FriendItem;

// A friend, a request, or a player that was found.
class FriendItemContext : public GameContext {
 public:
  static constexpr const char* NoSocialId = "undefined";

  std::string Id;

  Property<std::string> Name, Title, Flag, Social, ProfilePicture;
  Property<int> Level, ParagonLevel, HQLevel, Medals, ACP, Emblem;
  Property<bool> HasParagonLevel;
  Property<bool> IsFriend, Pending, IsOnline, IsSyndicateMember;
  Property<bool> CanBeInvited;  // a search result who is not yet a friend
  Property<bool> ShowFriend, ShowFriendRequest, ShowFriendMenu;

  void Show(const FriendItem& item);

  void OnClickFriend(glm::vec3 position);
  void OnClickInvite();
  void OnClickAcceptFriendRequest();
  void OnCLickDenyFriendRequest();
  void OpenMenu() { ShowFriendMenu = true; }
  void CloseMenu() { ShowFriendMenu = false; }
  FIELDS(FriendItemContext, BASE(GameContext), Name, Title, Flag, Social, ProfilePicture, Level, ParagonLevel, HQLevel, Medals, ACP, Emblem,
         HasParagonLevel, IsFriend, Pending, IsOnline, IsSyndicateMember, CanBeInvited, ShowFriend, ShowFriendRequest, ShowFriendMenu,
         OnClickFriend, OnClickInvite, OnClickAcceptFriendRequest, OnCLickDenyFriendRequest, OpenMenu, CloseMenu)
};

}  // namespace vantor::friends
