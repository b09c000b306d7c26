#pragma once

#include "game/Backend/Auth/GameServices.h"
#include "game/Core/EventManager.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"

namespace vantor::socialnetwork {

// A device's game service as a social network. Such services have no invitations, and the game never signs out of them.
class SocialGameService : public ISocialNetwork {
 public:
  void GetFriends() override;
  void InviteFriend() override {}
  void Logout() override {}

 protected:
  SocialGameService(SocialNetworkType type, Ptr<backend::auth::IGameService> service, Ptr<core::EventManager> events)
      : events(std::move(events)), type(type), service(std::move(service)) {}

  void Connect(std::function<void()> onConnected = nullptr);
  void ReportLoggedIn();

  Ptr<core::EventManager> events;

 private:
  void OnFriendsListLoaded(const std::vector<std::string>& ids);

  SocialNetworkType type;
  Ptr<backend::auth::IGameService> service;
};

}  // namespace vantor::socialnetwork
