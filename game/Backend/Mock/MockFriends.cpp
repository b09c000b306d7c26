#include "game/Backend/Mock/MockFriends.h"

namespace vantor::backend::mock {

void MockFriends::GetPlayersByName(const std::string& name, OnPlayers onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("getPlayersByNameError", "Failed to find players"));
  ServerFriends::GetPlayersByName(name, onSuccess, onError);
}

void MockFriends::AcceptFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("addFriendFromRequestError", "Failed to add friend from request"));
  ServerFriends::AcceptFriendRequest(friendId, onSuccess, onError);
}

void MockFriends::DenyFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("addFriendFromRequestError", "Failed to add friend from request"));
  ServerFriends::DenyFriendRequest(friendId, onSuccess, onError);
}

void MockFriends::SendFriendRequest(const std::string& friendId, OnRequest onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("sendFriendRequestError", "Failed to send friend request"));
  ServerFriends::SendFriendRequest(friendId, onSuccess, onError);
}

void MockFriends::GetAllFriends(OnPlayers onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("getAllFriendItemsError", "Failed to retrieve friend items"));
  ServerFriends::GetAllFriends(onSuccess, onError);
}

void MockFriends::GetFriendData(const std::string& friendId, OnSuccess<Ptr<friends::FriendItemResponseData>> onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("getFriendDataError", "Failed to retrieve friend item data"));
  ServerFriends::GetFriendData(friendId, onSuccess, onError);
}

void MockFriends::SaveSocialNetworkConnection(const std::string& socialId, Network network, OnSuccess<> onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("SaveSocialNetworkConnectionError", "Failed to get social network connection"));
  ServerFriends::SaveSocialNetworkConnection(socialId, network, onSuccess, onError);
}

void MockFriends::GetPlayerByEmail(const std::string& email, OnPlayers onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("GetPlayerByEmailError", "Failed to get player items"));
  ServerFriends::GetPlayerByEmail(email, onSuccess, onError);
}

void MockFriends::GetPlayerBySocialId(const std::string& socialId, Network network, OnPlayers onSuccess, OnError onError) {
  if (AlwaysFail) return onError(New<ErrorResponseData>("GetPlayerBySocialIdError", "Failed to get player items"));
  ServerFriends::GetPlayerBySocialId(socialId, network, onSuccess, onError);
}

void MockFriends::GetRequests(OnPlayers onSuccess) {
  if (!AlwaysFail) ServerFriends::GetRequests(onSuccess);
}

void MockFriends::GetFriendsOnlineStatus(OnSuccess<Ptr<friends::FriendsOnlineStatusData>> onSuccess) {
  if (!AlwaysFail) ServerFriends::GetFriendsOnlineStatus(onSuccess);
}

}  // namespace vantor::backend::mock
