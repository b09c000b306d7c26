#pragma once
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend::friends {

class ServerFriends : public ServerService<IBackendFriends> {
 public:
  using ServerService::ServerService;

  void AcceptFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) override;
  void DenyFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) override;
  void GetAllFriends(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) override;
  void GetRequests(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess) override;
  void GetFriendData(const std::string& friendId, OnSuccess<Ptr<FriendItemResponseData>> onSuccess, OnError onError) override;
  void GetFriendsOnlineStatus(OnSuccess<Ptr<FriendsOnlineStatusData>> onSuccess) override;
  void SearchSocialFriends(const std::string& network, const std::vector<std::string>& friendId, OnSuccess<Ptr<FindFriendsData>> onSuccess,
                           OnError onError) override;
  void SendFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) override;
  void SaveSocialNetworkConnection(const std::string& socialId, ServerSocialNetworkType socialNetworkType, OnSuccess<> onSuccess,
                                   OnError onError) override;
  void UnlinkNetwork(const std::string& network, OnSuccess<bool> onSuccess, OnError onError) override;
  bool IsPlayerIdAFriend(const std::string& playerId) const override;
  bool IsRequestOpen(const std::string& playerId) const override;
  void GetPlayersByName(const std::string& name, OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) override;

  void GetPlayerBySocialId(const std::string& socialId, ServerSocialNetworkType socialNetworkType,
                           OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) override;

  // The server has no endpoints for these: it links friends by itself, and keeps e-mail addresses private.
  void AddFriendFromSocialNetwork(const std::string& socialId, ServerSocialNetworkType socialNetworkType, OnSuccess<> onSuccess) override {}
  void GetPlayerByEmail(const std::string& email, OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) override {
    onSuccess(New<GetAllFriendItemsResponseData>());
  }

 private:
  using Items = std::vector<Ptr<ServerFriendItem>>;

  void SendForFriend(const std::string& endpoint, const std::string& friendId, std::function<void()> onDone,
                     OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError);
  Ptr<ServerFriendItem> TakeRequest(const std::string& friendId);

  Items friends;   // including those the player has invited
  Items requests;  // incoming
};

}  // namespace vantor::backend::friends
