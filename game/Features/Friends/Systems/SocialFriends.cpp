#include "game/Features/Friends/Systems/SocialFriends.h"

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/SocialNetwork/Networks/SocialFacebook.h"
#include "game/Features/SocialNetwork/Networks/SocialGooglePlay.h"

namespace vantor::friends {

using backend::MessageErrorCodes;
using socialnetwork::SocialNetworkEvent;
using socialnetwork::SocialNetworkUIEvent;

static constexpr size_t idsPerLookUp = 30;
static constexpr double secondsBetweenLookUps = 60;

void SocialFriends::Init() {
  Listen(SocialNetworkEvent::FriendsLoaded, &SocialFriends::OnFriendsLoaded);
  Listen(SocialNetworkEvent::LinkPlayerAccount, &SocialFriends::OnLinkPlayerAccount);
  Listen(SocialNetworkEvent::Unlink, &SocialFriends::OnSocialNetworkUnlink);
  Listen(SocialNetworkUIEvent::ConnectToNetworkClicked, &SocialFriends::OnConnectToNetworkClicked);
  Listen(SocialNetworkUIEvent::InviteFacebookFriend, &SocialFriends::OnInviteFriend);

  networks[Type::Facebook].Code = "fb";
  networks[Type::Facebook].Service = socialnetwork::SocialFacebook::Create(EventManager, BaseSystem->Backend);
  networks[Type::GooglePlay].Code = "gp";
  networks[Type::GooglePlay].Service = New<socialnetwork::SocialGooglePlay>(EventManager);
}

void SocialFriends::InitNetworks() {
  for (const auto& [type, network] : networks) network.Service->Init();
}

// --- Accounts

void SocialFriends::OnConnectToNetworkClicked(Type type) {
  if (type == Type::Facebook)
    socialnetwork::SocialFacebook::Instance->ConnectToFacebook();
  else if (networks.contains(type))
    networks[type].Service->Login();
}

void SocialFriends::OnInviteFriend(Type type) {
  if (networks.contains(type)) networks[type].Service->InviteFriend();
}

void SocialFriends::OnLinkPlayerAccount(const Ptr<backend::friends::LinkPlayerAccountData>& data) {
  BaseSystem->Backend->Friends->SaveSocialNetworkConnection(data->SocialId, data->Type, {}, [](const auto& error) {
    Logger<FriendsSystem>().LogWarning("[FriendsSystem] social/link failed: {0}", error->ToText());
  });
}

void SocialFriends::OnSocialNetworkUnlink(const std::string& code) {
  BaseSystem->Do({.Name = "unlink " + code, .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_UNLINK},
                 [&](const auto& onDone, const auto& onError) { BaseSystem->Backend->Friends->UnlinkNetwork(code, onDone, onError); });
}

// --- Friends

void SocialFriends::OnFriendsLoaded(Type type) {
  if (!networks.contains(type)) return;
  auto& network = networks[type];
  network.Friends.clear();
  for (const auto& data : *network.Service->Friends) {
    const auto socialFriend = network.Friends.emplace_back(New<SocialFriendsItem>());
    socialFriend->Id = data->Id;
    socialFriend->ProfileImage = data->ProfilImage;
    if (type == Type::Facebook) LoadProfilImage(socialFriend, data->ProfileImagePath);
  }
  AddFriendsFromSocialNetwork(type);
  for (const auto& item : BaseSystem->GetFriendItems()) AddSocialIdsToFriendItem(item);
  timeOfNextFriendSearch = Time::RealNow();
}

void SocialFriends::LoadProfilImage(const Ptr<SocialFriendsItem>& socialFriend, const std::string& address) {
  pictures.Load(address, [this, socialFriend](const std::string& picture) {
    socialFriend->ProfileImage = picture;
    for (const auto& item : BaseSystem->GetFriendItems())
      if (item->Id == socialFriend->PlayerId) AddSocialIdsToFriendItem(item);
  });
}

void SocialFriends::AddFriendsFromSocialNetwork(Type type) {
  auto& network = networks[type];
  network.IdsToLookUp.clear();
  for (const auto& socialFriend : network.Friends) {
    const auto hasId = [&](const auto& item) { return item->SocialIds.contains(type) && item->SocialIds[type] == socialFriend->Id; };
    if (std::ranges::any_of(BaseSystem->GetFriendItems(), hasId)) continue;
    if (type == Type::Facebook)
      BaseSystem->Backend->Friends->AddFriendFromSocialNetwork(socialFriend->Id, backend::friends::ServerSocialNetworkType::Facebook, {});
    network.IdsToLookUp.push_back(socialFriend->Id);
  }
}

void SocialFriends::AddSocialIdsToFriendItem(const Ptr<FriendItem>& item) {
  const auto& facebookFriends = networks[Type::Facebook].Friends;
  const auto match = std::ranges::find_if(facebookFriends, [&](const auto& socialFriend) { return socialFriend->PlayerId == item->Id; });
  if (match == facebookFriends.end()) return;
  Logger<FriendsSystem>().LogDebug("FriendsSystem.AddSocialIdsToFriendItem Id: {0} Name: {1} social id found", item->Id, item->Name);
  item->SocialIds[Type::Facebook] = (*match)->Id;
  item->ProfileImage = (*match)->ProfileImage;
  EventManager->QueueEvent(FriendsEvent::FriendItemUpdated, item);
}

void SocialFriends::Update() {
  pictures.Poll();
  socialnetwork::SocialFacebook::Instance->Update();
  if (Time::RealNow() < timeOfNextFriendSearch || BaseSystem->IsHibernating()) return;
  timeOfNextFriendSearch = Time::RealNow() + secondsBetweenLookUps;
  for (auto& [type, network] : networks) SearchNextBatch(type, network);
}

void SocialFriends::SearchNextBatch(Type type, Network& network) {
  std::vector<std::string> batch;
  for (auto& ids = network.IdsToLookUp; !ids.empty() && batch.size() < idsPerLookUp; ids.pop_back()) batch.push_back(ids.back());
  if (batch.empty()) return;
  Logger<FriendsSystem>().LogDebug("[FriendsSystem.CallFriendSearch] search {0} friends id count: {1}", network.Code, batch.size());

  const auto& backend = BaseSystem->Backend;
  backend->Friends->SearchSocialFriends(network.Code, batch,
                                        Guarded(this, [this, type](const auto& found) { OnFriendsFound(type, *found); }), {});
}

void SocialFriends::OnFriendsFound(Type type, const backend::friends::FindFriendsData& found) {
  for (const auto& player : found.Data) {
    Logger<FriendsSystem>().LogDebug("[FriendsSystem.OnFriendsFound] friendData.Id: {0} friendData.Name: {1}", player->Id, player->Name);
    for (const auto& socialFriend : networks[type].Friends)
      if (socialFriend->Id == player->SocialId) socialFriend->PlayerId = player->Id;
    if (!BaseSystem->IsFriendOrRequester(player->Id)) BaseSystem->AskFoundFriend(player->Id);
  }
  BaseSystem->GetAllFriends();
}

}  // namespace vantor::friends
