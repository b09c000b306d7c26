#pragma once
#include "game/Features/Friends/Contexts/FriendItemContext.h"

namespace vantor::friends {

// A small menu for one entry of the friends view. It only offers to send a friend request.
class FriendMenuContext : public GameContext {
 public:
  Property<Ptr<FriendItemContext>> Selected{New<FriendItemContext>()};
  Property<bool> ShowSendFriendRequest, ShowDelete, ShowInviteToAlliance, ShowAlliance;

  void Select(const Ptr<FriendItemContext>& entry) {
    Selected = entry;
    ShowSendFriendRequest = !entry->IsFriend;
    ShowDelete = ShowInviteToAlliance = ShowAlliance = false;
  }

  void OnClickSendFriendRequest() { Selected->OnClickInvite(); }
  void CloseMenu() { Selected->CloseMenu(); }
  FIELDS(FriendMenuContext, BASE(GameContext), Selected, ShowSendFriendRequest, ShowDelete, ShowInviteToAlliance, ShowAlliance,
         OnClickSendFriendRequest, CloseMenu)
};

}  // namespace vantor::friends
