/*
 * Supplies local versions of Google Play Games and Game Center on a shared template that holds the
 * connection state. Connect has to succeed first, because the current player, and with it the
 * token and the signature, depends on it. Every callback runs before its call returns.
 */
#pragma once

#include "engine/Scene/Time.h"
#include "engine/Storage/Crypto.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Features/SocialNetwork/Data/SocialSettings.h"

namespace vantor::socialnetwork {

// Stands in for a device's game service: it signs in the user from SocialSettings without using the network.
template <class Service>
class LocalGameService : public Service {
 public:
  using Player = backend::auth::GameServicePlayer;

  bool IsConnected() const override { return isConnected; }
  // Succeeds exactly when LocalUserId is set. The flag is stored before onDone runs, so the
  // callback can already ask for the current player.
  void Connect(std::function<void(bool)> onDone) override { onDone(isConnected = !SocialSettings::Current().LocalUserId.empty()); }

  std::optional<Player> GetCurrentPlayer() const override {
    const auto& settings = SocialSettings::Current();
    if (!isConnected) return std::nullopt;
    return Player{settings.LocalUserId, settings.LocalUserName, settings.LocalUserPicture};
  }

  void LoadFriends(std::function<void(const std::vector<std::string>&)> onLoaded) override {
    onLoaded(SocialSettings::Current().LocalFriendIds);
  }
  // There is no lookup, so each id from LoadFriends resolves: an id of 42 gives a player named 42
  // without a picture.
  std::optional<Player> FindPlayer(const std::string& id) const override { return Player{id, id, ""}; }

 private:
  bool isConnected = false;
};

class LocalGooglePlayGames : public LocalGameService<backend::auth::IGooglePlayGames> {
 public:
  std::string GetLoadedAuthToken() const override { return token; }
  void LoadToken(const std::string&, std::function<void()> onLoaded) override {
    // Without a connection the token stays as it was, yet onLoaded still runs, so callers must
    // check the token. A player id of 7 gives local-7.
    if (const auto player = GetCurrentPlayer()) token = "local-" + player->Id;
    onLoaded();
  }

 private:
  std::string token;
};

class LocalGameCenter : public LocalGameService<backend::auth::IGameCenter> {
 public:
  using Signature = backend::auth::GameCenterSigantureRetrieveResultData;

  void RequestSignature(std::function<void(const Ptr<Signature>&)> onDone) override {
    const auto player = GetCurrentPlayer();
    // Null tells the caller that no player is connected.
    if (!player) return onDone(nullptr);
    const auto signature = New<Signature>();
    signature->GC_PlayerID = player->Id;
    signature->Salt = signature->Signature = Crypto::ToBase64("local");
    signature->timestamp = std::to_string(Time::UtcMilliseconds());
    onDone(signature);
  }
};

}  // namespace vantor::socialnetwork
