/*
 * Signs in to Google Play Games in two stages, the connection and then an auth token. Only the
 * token counts as being logged in. Login loads it and queues the signature read from the service
 * as ConnectToGP.
 */
#include "game/Features/SocialNetwork/Networks/SocialGooglePlay.h"

#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/GooglePlayLoginStrategy.h"

namespace vantor::socialnetwork {

using accounts::GooglePlayLoginStrategy;
using backend::auth::IGooglePlayGames;

bool SocialGooglePlay::IsLoggedIn() const { return !IGooglePlayGames::Instance->GetLoadedAuthToken().empty(); }

void SocialGooglePlay::Init() {
  if (IsLoggedIn()) {
    GetFriends();
    ReportLoggedIn();
  } else {
    Logger(this).LogDebug("CALLINIT GAMECENTER");
    // A service that is connected but has no token is left alone here, because only Login asks for
    // one.
    if (!IGooglePlayGames::Instance->IsConnected()) Connect();
  }
}

void SocialGooglePlay::Login() {
  if (!IsLoggedIn()) Logger(this).LogDebug("CALLAUTH GAMECENTER");
  GetFriends();
  IGooglePlayGames::Instance->LoadToken(GooglePlayLoginStrategy::GetTokenScope(),
                                        Guarded(this, [this] { OnPlayerSignatureRetrieveResult(); }));
}

void SocialGooglePlay::OnPlayerSignatureRetrieveResult() {
  Logger(this).LogDebug("[GooglePlay.OnPlayerSignatureRetrieveResult] ");
  const auto signature = GooglePlayLoginStrategy::ReadSignature(*IGooglePlayGames::Instance);
  // The callback of LoadToken carries no result, so a failure shows only as a missing signature.
  if (!signature) return Logger(this).LogError("[GooglePlay.OnPlayerSignatureRetrieveResult] Failed, no player connected");
  events->QueueEvent(backend::auth::AuthAction::ConnectToGP, signature);
}

}  // namespace vantor::socialnetwork
