#pragma once
#include "game/Backend/Auth/ISocialPlatform.h"
#include "game/Features/SocialNetwork/Data/SocialSettings.h"

namespace vantor::socialnetwork {

// Stands in for the device's social platform: it signs in the user from SocialSettings without using the network.
class LocalSocialPlatform : public backend::auth::ISocialPlatform {
 public:
  std::string GetName() const override { return "Local"; }

  void Authenticate(std::function<void(bool isAuthenticated)> onDone) override {
    UserId = SocialSettings::Current().LocalUserId;
    UserName = SocialSettings::Current().LocalUserName;
    onDone(!UserId.empty());
  }
};

}  // namespace vantor::socialnetwork
