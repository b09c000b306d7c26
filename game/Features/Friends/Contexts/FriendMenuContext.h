#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::friends {

class FriendItemContext;

// A small menu for one entry of the friends view. It only offers to send a friend request.
class FriendMenuContext : public GameContext {
 public:
  FriendMenuContext();
  ~FriendMenuContext() override;

  Property<Ptr<FriendItemContext>> Selected;
  Property<bool> ShowSendFriendRequest, ShowDelete, ShowInviteToAlliance, ShowAlliance;

  void Select(const Ptr<FriendItemContext>& entry);
  void OnClickSendFriendRequest();
  void CloseMenu();
  FIELDS_IN_SOURCE(FriendMenuContext)
};

}  // namespace vantor::friends
