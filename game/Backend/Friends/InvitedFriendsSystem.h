#pragma once
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Core/GameSystem.h"

namespace vantor::backend::friends {

// Remembers the friend requests that the player refused, because the server may go on sending them.
class InvitedFriendsSystem : public GameSystem {
 public:
  static bool IsInvitationVaild(const ServerFriendItem& item) { return !cancelledInvitationFriendIds.contains(item.Id); }
  static void CancelInvitation(const ServerFriendItem& item) { cancelledInvitationFriendIds.insert(item.Id); }

 private:
  static inline std::set<std::string> cancelledInvitationFriendIds;  // outlives a restart, which would bring the requests back
};

}  // namespace vantor::backend::friends
