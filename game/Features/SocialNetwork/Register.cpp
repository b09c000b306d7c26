/*
 * Installs the local platform and game services as the shared instances, which must happen before
 * the game service networks are created, as their constructors take the instance.
 */
#include "game/Features/SocialNetwork/Register.h"

#include "game/Features/SocialNetwork/Platforms/LocalGameServices.h"
#include "game/Features/SocialNetwork/Platforms/LocalSocialPlatform.h"

namespace vantor::socialnetwork {

void Register() {
  static const auto platform = New<LocalSocialPlatform>();
  backend::auth::ISocialPlatform::Instance = platform;
  backend::auth::IGooglePlayGames::Instance = New<LocalGooglePlayGames>();
  backend::auth::IGameCenter::Instance = New<LocalGameCenter>();
}

}  // namespace vantor::socialnetwork
