#include "game/Features/Friends/Behaviours/HUDFriends.h"

namespace vantor::friends {

void HUDFriends::OnClickFriendsButton() {
  TabMenu_Friends->SetActive(!TabMenu_Friends->IsActive());
  OnClickTabFriends();
}

void HUDFriends::OnClickSearchFriend() {
  Swap(*TabContent_Friends_FriendsList, *TabContent_Friends_AddFriendsList);
  Window_SearchFriend->SetActive(false);
}

void HUDFriends::Swap(SceneObject& hidden, SceneObject& shown) {
  hidden.SetActive(false);
  shown.SetActive(true);
}

}  // namespace vantor::friends
