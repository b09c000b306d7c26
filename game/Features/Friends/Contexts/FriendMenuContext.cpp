#include "game/Features/Friends/Contexts/FriendMenuContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Contexts/FriendItemContext.h"

namespace vantor::friends {

FriendMenuContext::FriendMenuContext() : Selected(New<FriendItemContext>()) {}
FriendMenuContext::~FriendMenuContext() = default;

FIELDS_OF(FriendMenuContext, BASE(GameContext), Selected, ShowSendFriendRequest, ShowDelete, ShowInviteToAlliance, ShowAlliance,
          OnClickProfile, OnClickVisit, OnClickInviteToAliance, OnClickSendFriendRequest, CloseMenu)

void FriendMenuContext::Select(const Ptr<FriendItemContext>& entry) {
  Selected = entry;
  ShowSendFriendRequest = !entry->IsFriend;
  ShowDelete = ShowInviteToAlliance = ShowAlliance = false;
}

void FriendMenuContext::Invite(const char* command) {
  Logger(this).LogInfo("[FriendMenuContext.{0}] {1}", command, Selected->Name.Get());
  Selected->OnClickInvite();
}

void FriendMenuContext::CloseMenu() { Selected->CloseMenu(); }

}  // namespace vantor::friends
