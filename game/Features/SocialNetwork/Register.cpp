#include "game/Features/SocialNetwork/Register.h"

#include "game/Features/SocialNetwork/Platforms/LocalGameServices.h"

namespace vantor::socialnetwork {

void Register() {
  backend::auth::IGooglePlayGames::Instance = New<LocalGooglePlayGames>();
  backend::auth::IGameCenter::Instance = New<LocalGameCenter>();
}

}  // namespace vantor::socialnetwork
