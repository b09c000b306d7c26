#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::friends {

class FriendItemContext;

// A small menu for one entry of the friends view. Whatever the player wants of somebody who is no friend yet begins with a friend request.
class FriendMenuContext : public GameContext {
 public:
  FriendMenuContext();
  ~FriendMenuContext() override;

  Property<Ptr<FriendItemContext>> Selected;
  Property<bool> ShowSendFriendRequest, ShowDelete, ShowInviteToAlliance, ShowAlliance;

  void Select(const Ptr<FriendItemContext>& entry);
  void OnClickProfile() { Invite("OnClickProfile"); }
  void OnClickVisit() { Invite("OnClickVisit"); }
  void OnClickInviteToAliance() { Invite("OnClickInviteToAliance"); }
  void OnClickSendFriendRequest() { Invite("OnClickSendFriendRequest"); }
  void CloseMenu();
  FIELDS_IN_SOURCE(FriendMenuContext)

 private:
  void Invite(const char* command);
};

}  // namespace vantor::friends
