#pragma once

#include "game/Features/SocialNetwork/Networks/SocialGameService.h"

namespace vantor::socialnetwork {

// Google Play Games. Signing in hands its token to the login, which links the accounts.
class SocialGooglePlay : public SocialGameService {
 public:
  explicit SocialGooglePlay(Ptr<core::EventManager> events)
      : SocialGameService(SocialNetworkType::GooglePlay, backend::auth::IGooglePlayGames::Instance, std::move(events)) {}

  bool IsLoggedIn() const override;
  void Init() override;
  void Login() override;

 private:
  void OnPlayerSignatureRetrieveResult();
};

}  // namespace vantor::socialnetwork
