#pragma once

#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"

namespace vantor::socialnetwork {

// A discontinued network that does nothing.
class SocialGooglePlus : public ISocialNetwork {
 public:
  bool IsLoggedIn() const override { return true; }
  void Login() override {}
  void Logout() override {}
  void GetFriends() override {}
  void InviteFriend() override {}
};

}  // namespace vantor::socialnetwork
