#include "game/Backend/Friends/ServerFriends.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/Friends/InvitedFriendsSystem.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Features/Player/Data/PlayerConversion.h"

namespace vantor::backend::friends {

namespace {

Ptr<ServerFriendItem> CreateItem(const ContactServerResponse& contact) {
  static const std::map<std::string, ServerSocialNetworkType> networks{{"fb", ServerSocialNetworkType::Facebook},
                                                                       {"gp", ServerSocialNetworkType::GooglePlus},
                                                                       {"gc", ServerSocialNetworkType::GameCenter},
                                                                       {"qsr", ServerSocialNetworkType::QSR}};
  auto item = New<ServerFriendItem>();
  item->Id = contact.FriendId;
  item->Name = player::PlayerConversion::ToGuestIfNecessary(contact.FriendName, contact.FriendId);
  item->IsOnline = contact.IsOnline;
  item->Level = contact.Level;
  item->Flag = contact.Flag.empty() ? "Unknown" : contact.Flag;
  item->Title = contact.syndicate.Title;
  item->Emblem = std::to_string(contact.syndicate.iconId);
  item->PendingRequest = contact.Status == "pending";
  if (const auto network = networks.find(contact.Source); network != networks.end()) item->SocialIds[network->second];
  return item;
}

Ptr<GetAllFriendItemsResponseData> CreateResponse(const std::vector<Ptr<ServerFriendItem>>& items) {
  auto response = New<GetAllFriendItemsResponseData>();
  response->Items = items;
  return response;
}

auto HasId(const std::string& id) {
  return [id](const Ptr<ServerFriendItem>& item) { return item->Id == id; };
}

}  // namespace

void ServerFriends::GetAllFriends(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) {
  backend->Read<std::vector<ContactServerResponse>>(
      "social/contacts", {},
      [=, this](const std::vector<ContactServerResponse>& contacts) {
        friends.clear();
        requests.clear();
        for (const auto& contact : contacts) {
          const auto item = CreateItem(contact);
          if (contact.Status == "established" || contact.Status == "pending") friends.push_back(item);
          if (contact.Status == "incoming" && InvitedFriendsSystem::IsInvitationVaild(*item)) requests.push_back(item);
        }
        onSuccess(CreateResponse(friends));
      },
      onError);
}

void ServerFriends::GetRequests(OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess) { onSuccess(CreateResponse(requests)); }

void ServerFriends::GetFriendData(const std::string& friendId, OnSuccess<Ptr<FriendItemResponseData>> onSuccess, OnError onError) {
  auto response = New<FriendItemResponseData>();
  if (const auto item = std::ranges::find_if(friends, HasId(friendId)); item != friends.end()) response->Item = *item;
  onSuccess(response);
}

void ServerFriends::GetFriendsOnlineStatus(OnSuccess<Ptr<FriendsOnlineStatusData>> onSuccess) {
  auto response = New<FriendsOnlineStatusData>();
  for (const auto& item : friends) {
    const auto& status = response->Items.emplace_back(New<ServerFriendsOnlineStatus>());
    status->Id = item->Id;
    status->IsOnline = item->IsOnline;
  }
  onSuccess(response);
}

bool ServerFriends::IsPlayerIdAFriend(const std::string& playerId) const {
  return std::ranges::any_of(friends, HasId(playerId)) || std::ranges::any_of(requests, HasId(playerId));
}

bool ServerFriends::IsRequestOpen(const std::string& playerId) const {
  const auto found = std::ranges::find_if(friends, HasId(playerId));
  return found == friends.end() ? IsPlayerIdAFriend(playerId) : (*found)->PendingRequest;
}

void ServerFriends::SendForFriend(const std::string& endpoint, const std::string& friendId, std::function<void()> onDone,
                                  OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) {
  backend->Ensure(
      endpoint, {{"player_id", friendId}},
      [=] {
        if (onDone) onDone();
        auto response = New<FriendRequestData>();
        response->FriendId = friendId;
        onSuccess(response);
      },
      onError);
}

void ServerFriends::SendFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) {
  SendForFriend("social/request", friendId, {}, onSuccess, onError);
}

void ServerFriends::AcceptFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) {
  const auto moveToFriends = [=, this] {
    if (const auto request = TakeRequest(friendId)) friends.push_back(request);
  };
  SendForFriend("social/accept", friendId, moveToFriends, onSuccess, onError);
}

void ServerFriends::DenyFriendRequest(const std::string& friendId, OnSuccess<Ptr<FriendRequestData>> onSuccess, OnError onError) {
  const auto refuse = [=, this] {
    if (const auto request = TakeRequest(friendId)) InvitedFriendsSystem::CancelInvitation(*request);
  };
  SendForFriend("social/cancel", friendId, refuse, onSuccess, onError);
}

Ptr<ServerFriendItem> ServerFriends::TakeRequest(const std::string& friendId) {
  const auto found = std::ranges::find_if(requests, HasId(friendId));
  if (found == requests.end()) return nullptr;
  const auto request = *found;
  requests.erase(found);
  return request;
}

void ServerFriends::SearchSocialFriends(const std::string& network, const std::vector<std::string>& friendId,
                                        OnSuccess<Ptr<FindFriendsData>> onSuccess, OnError onError) {
  backend->Read<std::vector<SearchResultFriends>>(
      "social/search", {{"nw_type", network}, {"nw_ids", friendId}},
      [=](const std::vector<SearchResultFriends>& contacts) {
        auto response = New<FindFriendsData>();
        for (const auto& contact : contacts) {
          const auto& found = response->Data.emplace_back(New<FoundFriendData>());
          found->Id = contact.FriendId;
          found->Name = player::PlayerConversion::ToGuestIfNecessary(contact.FriendName, contact.FriendId);
          found->SocialId = contact.SocialId;
        }
        onSuccess(response);
      },
      onError);
}

// The server has no search, but its ladder lists all players of the season.
void ServerFriends::GetPlayersByName(const std::string& name, OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) {
  const auto search = [=, this](const Ptr<leagues::LeagueOpsResponseData>& ladder) {
    auto response = New<GetAllFriendItemsResponseData>();
    for (const auto& player : ladder->Players) {
      if (!player->Id || player->Id == backend->PlayerId || !ContainsIgnoringCase(player->PlayerName, name)) continue;
      const auto& item = response->Items.emplace_back(New<ServerFriendItem>());
      item->Id = std::to_string(*player->Id);
      item->Name = player->PlayerName;
      item->Level = player->Level;
      item->Flag = player->PlayerFlag;
      if (!player->Syndicate) continue;
      item->Title = player->Syndicate->Title;
      item->Emblem = std::to_string(player->Syndicate->IconId);
    }
    onSuccess(response);
  };
  backend->Leagues->GetPlayerLadder(search, std::move(onError));
}

static const char* GetCode(ServerSocialNetworkType network) {
  return network == ServerSocialNetworkType::Facebook ? "fb" : network == ServerSocialNetworkType::GameCenter ? "gc" : "";
}

void ServerFriends::GetPlayerBySocialId(const std::string& socialId, ServerSocialNetworkType socialNetworkType,
                                        OnSuccess<Ptr<GetAllFriendItemsResponseData>> onSuccess, OnError onError) {
  const auto convert = [=](const Ptr<FindFriendsData>& found) {
    auto response = New<GetAllFriendItemsResponseData>();
    for (const auto& player : found->Data) {
      const auto& item = response->Items.emplace_back(New<ServerFriendItem>());
      item->Id = player->Id;
      item->Name = player->Name;
      item->SocialIds[socialNetworkType] = player->SocialId;
    }
    onSuccess(response);
  };
  SearchSocialFriends(GetCode(socialNetworkType), {socialId}, convert, std::move(onError));
}

void ServerFriends::SaveSocialNetworkConnection(const std::string& socialId, ServerSocialNetworkType socialNetworkType,
                                                OnSuccess<> onSuccess, OnError onError) {
  backend->Ensure("social/link", {{"nw_type", GetCode(socialNetworkType)}, {"nw_id", socialId}}, onSuccess, onError);
}

void ServerFriends::UnlinkNetwork(const std::string& network, OnSuccess<bool> onSuccess, OnError onError) {
  backend->Ensure("social/unlink", {{"nw_type", network}}, [=] { onSuccess(true); }, onError);
}

}  // namespace vantor::backend::friends
