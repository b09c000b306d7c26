#pragma once
#include "game/Backend/Friends/ServerFriends.h"

namespace vantor::backend::mock {

// Can be made to fail.
class MockFriends : public friends::ServerFriends {
 public:
  using Network = friends::ServerSocialNetworkType;
  using OnPlayers = OnSuccess<Ptr<friends::GetAllFriendItemsResponseData>>;
  using OnRequest = OnSuccess<Ptr<friends::FriendRequestData>>;

  using ServerFriends::ServerFriends;

  bool AlwaysFail = false;  // for trying out error paths; calls without an error callback then get no answer

  void GetPlayersByName(const std::string& name, OnPlayers onSuccess, OnError onError) override;
  void AcceptFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) override;
  void DenyFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) override;
  void SendFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) override;
  void GetAllFriends(OnPlayers onSuccess, OnError onError) override;
  void GetFriendData(const std::string& friendId, OnSuccess<Ptr<friends::FriendItemResponseData>> onSuccess, OnError onError) override;
  void SaveSocialNetworkConnection(const std::string& socialId, Network network, OnSuccess<> onSuccess, OnError onError) override;
  void GetPlayerByEmail(const std::string& email, OnPlayers onSuccess, OnError onError) override;
  void GetPlayerBySocialId(const std::string& socialId, Network network, OnPlayers onSuccess, OnError onError) override;
  void GetRequests(OnPlayers onSuccess) override;
  void GetFriendsOnlineStatus(OnSuccess<Ptr<friends::FriendsOnlineStatusData>> onSuccess) override;
};

}  // namespace vantor::backend::mock
