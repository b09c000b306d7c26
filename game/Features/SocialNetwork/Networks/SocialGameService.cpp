/*
 * Turns a game service's callbacks into social network events. Derived networks begin with
 * Connect, which queues LoggedIn once the service accepts the player. GetFriends then refills the
 * Friends list and queues FriendsLoaded.
 */
#include "game/Features/SocialNetwork/Networks/SocialGameService.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"

namespace vantor::socialnetwork {

void SocialGameService::Connect(std::function<void()> onConnected) {
  service->Connect(Guarded(this, [=, this](bool isConnected) {
    if (!isConnected) return Logger(this).LogInfo("[{0}.OnAuthenticated] Authentication failed", ToName(type));
    if (const auto player = service->GetCurrentPlayer())
      Logger(this).LogDebug("[{0}.OnAuthenticated] Succes: Authentication successful Username: {1}\nUser ID: {2}", ToName(type),
                            player->Name, player->Id);
    // onConnected runs before LoggedIn is queued, and neither happens after a failed connection. A
    // missing current player only skips the log line above.
    if (onConnected) onConnected();
    ReportLoggedIn();
  }));
}

void SocialGameService::ReportLoggedIn() { events->QueueEvent(SocialNetworkEvent::LoggedIn, type); }

void SocialGameService::GetFriends() {
  Logger(this).LogDebug("{0}.CallLoadFriends IsLoggedIn:{1}", ToName(type), IsLoggedIn());
  if (IsLoggedIn()) service->LoadFriends(Guarded(this, [this](const auto& ids) { OnFriendsListLoaded(ids); }));
}

void SocialGameService::OnFriendsListLoaded(const std::vector<std::string>& ids) {
  Friends->clear();
  for (const auto& id : ids) {
    const auto player = service->FindPlayer(id);
    if (!player) continue;
    const auto data = Friends->emplace_back(New<FriendData>());
    data->Id = player->Id;
    data->FirstName = player->Name;
    data->ProfilImage = player->Picture;
  }
  // Ids that the service cannot resolve were skipped, so three ids with one unknown give two
  // friends. If none is left, the list stays empty and no event is sent.
  if (!Friends->empty()) events->QueueEvent(SocialNetworkEvent::FriendsLoaded, type);
}

}  // namespace vantor::socialnetwork
