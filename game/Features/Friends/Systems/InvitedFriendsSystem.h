#pragma once
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Core/GameSystem.h"
#include "game/Core/PerGame.h"

namespace vantor::friends {

// Remembers whose friend requests the player refused, for as long as the program runs: the server may still send them.
class InvitedFriendsSystem : public GameSystem {
 public:
  static bool IsInvitationVaild(const backend::friends::ServerFriendItem& item) { return !cancelledInvitationFriendIds.contains(item.Id); }
  static void CancelInvitation(const backend::friends::ServerFriendItem& item) { cancelledInvitationFriendIds.insert(item.Id); }

 private:
  static inline PerGame<std::set<std::string>> cancelledInvitationFriendIds;
};

}  // namespace vantor::friends
