#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::friends {

ENUM(ServerSocialNetworkType, Facebook, GooglePlus, GameCenter, QSR, GooglePlay)

// A friend, or someone who asked or was asked to be one.
struct ServerFriendItem : Object {
  std::string Id;
  std::string Name;
  std::string EMail;
  int Level = 0;
  int HQLevel = 0;
  int Medals = 0;
  int Points = 0;
  bool IsOnline = false;
  std::string CurrentMap;
  bool PendingRequest = false;  // sent by the player and not yet answered
  std::string Flag;
  std::string Title;   // the syndicate's name
  std::string Emblem;  // the syndicate's icon number
  std::map<ServerSocialNetworkType, std::string> SocialIds;
  FIELDS(ServerFriendItem, Id, Name, EMail, Level, HQLevel, Medals, Points, IsOnline, CurrentMap, PendingRequest, Flag, Title, Emblem,
         SocialIds)
};

// The server's records of a contact, and of a player found on a social network.
struct ContactServerResponse : Object {
  struct Syndicate : Object {
    std::string Title;
    int iconId = 0;
    FIELDS(Syndicate, KEY(Title, "title"), KEY(iconId, "icon_id"))
  };

  std::string FriendId;
  std::string FriendName;
  std::string Source;  // the network it came from
  std::string Status;  // "incoming", "established" or "pending"
  bool IsOnline = false;
  std::string Flag;
  int Level = 0;
  Syndicate syndicate;
  FIELDS(ContactServerResponse, KEY(FriendId, "id"), KEY(FriendName, "name"), KEY(Source, "source"), KEY(Status, "status"),
         KEY(IsOnline, "online"), KEY(Flag, "flag"), KEY(Level, "lvl"), KEY(syndicate, "syndicate"))
};

struct SearchResultFriends : Object {
  std::string FriendId;
  std::string SocialId;
  std::string FriendName;
  FIELDS(SearchResultFriends, KEY(FriendId, "id"), KEY(SocialId, "fb_id"), KEY(FriendName, "screen_name"))
};

struct GetAllFriendItemsResponseData : Object {
  std::vector<Ptr<ServerFriendItem>> Items;
  std::vector<Ptr<ServerFriendItem>> RequestFriends;
};

struct FriendRequestData : Object {
  std::string FriendId;
};

struct FriendItemResponseData : Object {
  Ptr<ServerFriendItem> Item;  // may be null
};

struct ServerFriendsOnlineStatus : Object {
  std::string Id;
  bool IsOnline = false;
  std::string CurrentMap;
};

struct FriendsOnlineStatusData : Object {
  std::vector<Ptr<ServerFriendsOnlineStatus>> Items;
};

struct FoundFriendData : Object {
  std::string Id;
  std::string Name;
  std::string SocialId;
};

struct FindFriendsData : Object {
  std::vector<Ptr<FoundFriendData>> Data;
};

// Asks the friends feature to link the player's account to a network.
struct LinkPlayerAccountData : Object {
  std::string SocialId;
  ServerSocialNetworkType Type = ServerSocialNetworkType::Facebook;
};

// The contact list. Queries about single friends are answered immediately from the last GetAllFriends.
class IBackendFriends : public Object {
 public:
  virtual void AcceptFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) = 0;
  virtual void DenyFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) = 0;
  virtual void GetAllFriends(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetRequests(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess) = 0;
  virtual void GetFriendData(const std::string& friendId, OnSuccess<Ptr<FriendItemResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetFriendsOnlineStatus(OnSuccess<Ptr<FriendsOnlineStatusData>> onSuccess) = 0;
  virtual void SearchSocialFriends(const std::string& network, const std::vector<std::string>& friendId,
                                   OnSuccess<Ptr<FindFriendsData>> onSuccess, OnError onError) = 0;
  virtual void SendFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) = 0;
  virtual void AddFriendFromSocialNetwork(const std::string& socialId, ServerSocialNetworkType socialNetworkType,
                                          OnSuccess<> onSuccess) = 0;
  virtual void SaveSocialNetworkConnection(const std::string& socialId, ServerSocialNetworkType socialNetworkType, OnSuccess<> onSuccess,
                                           OnError onError) = 0;
  virtual void UnlinkNetwork(const std::string& network, OnSuccess<bool> onSuccess, OnError onError) = 0;
  virtual void GetPlayersByName(const std::string& name, OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetPlayerByEmail(const std::string& email, OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetPlayerBySocialId(const std::string& socialId, ServerSocialNetworkType socialNetworkType,
                                   OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual bool IsPlayerIdAFriend(const std::string& playerId) const = 0;  // open requests count too
  virtual bool IsRequestOpen(const std::string& playerId) const = 0;      // one of the two has not agreed yet
};

}  // namespace vantor::backend::friends
