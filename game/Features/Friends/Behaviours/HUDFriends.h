#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::friends {

// Switches the parts of a friends window on and off, for a scene that does this without bindings.
class HUDFriends : public Behaviour {
 public:
  Ref<SceneObject> TabMenu_Friends;
  Ref<SceneObject> TabContent_RB;  // the syndicate's tab
  Ref<SceneObject> TabContent_Friends, TabContent_Friends_FriendsList, TabContent_Friends_AddFriendsList;
  Ref<SceneObject> Window_SearchFriend, Window_InviteFriend;

  void OnClickFriendsButton();
  void OnClickFriendsCloseButton() { TabMenu_Friends->SetActive(false); }
  void OnClickTabFriends() { Swap(*TabContent_RB, *TabContent_Friends); }
  void OnClickTabRB() { Swap(*TabContent_Friends, *TabContent_RB); }
  void OnClickSearchFriend();
  void OnClickInviteFriend() { Window_InviteFriend->SetActive(false); }

  static void OnClickOpen(SceneObject& object) { object.SetActive(true); }
  static void OnClickClose(SceneObject& object) { object.SetActive(false); }
  static void OnClickFriend(SceneObject& menu) { menu.SetActive(!menu.IsActive()); }

  FIELDS(HUDFriends, BASE(Behaviour), TabMenu_Friends, TabContent_RB, TabContent_Friends, TabContent_Friends_FriendsList,
         TabContent_Friends_AddFriendsList, Window_SearchFriend, Window_InviteFriend, OnClickFriendsButton, OnClickFriendsCloseButton,
         OnClickTabFriends, OnClickTabRB, OnClickSearchFriend, OnClickInviteFriend)

 private:
  static void Swap(SceneObject& hidden, SceneObject& shown);
};

}  // namespace vantor::friends
