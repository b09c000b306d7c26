#pragma once

#include "game/Core/GameSettings.h"

namespace vantor::socialnetwork {

// The game's addresses on Facebook, and the user that the networks' local stand-ins sign in as.
struct SocialSettings : GameSettings {
  std::string GraphApi, AppLink, AppPreviewImage;
  std::string LocalUserId;  // if empty, signing in fails
  std::string LocalUserName, LocalUserPicture;
  std::vector<std::string> LocalFriendIds;

  static SocialSettings& Current() {
    static const auto settings = LoadSettings<SocialSettings>();
    return *settings;
  }
  FIELDS(SocialSettings, GraphApi, AppLink, AppPreviewImage, LocalUserId, LocalUserName, LocalUserPicture, LocalFriendIds)
};

}  // namespace vantor::socialnetwork
