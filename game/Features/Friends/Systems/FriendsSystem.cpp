#include "game/Features/Friends/Systems/FriendsSystem.h"

#include "engine/Scene/Time.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Friends/Contexts/FriendsWindowContext.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Friends/Systems/SocialFriends.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/WhileOpen.h"

namespace vantor::friends {

using backend::MessageErrorCodes;

static constexpr double slowUpdate = 600, frequentUpdate = 30;  // seconds
static constexpr size_t mostFoundPlayers = 21;

static Ptr<FriendItem> CreateFriendItem(const backend::friends::ServerFriendItem& contact) {
  auto item = New<FriendItem>();
  item->Id = contact.Id;
  item->Name = contact.Name;
  item->Level = contact.Level;
  item->HQLevel = contact.HQLevel;
  item->Medals = contact.Medals;
  item->Points = contact.Points;
  item->CurrentMap = contact.CurrentMap;
  item->Pending = contact.PendingRequest;
  item->Flag = contact.Flag;
  item->Title = contact.Title;
  item->Emblem = contact.Emblem;
  return item;
}

static bool Lists(const FriendsSystem::Items& items, const std::string& playerId) {
  return std::ranges::any_of(items, [&](const auto& item) { return item->Id == playerId; });
}

// Accepting and denying are the same deed, so that a slow server gets only one of them. Meanwhile the request is not listed.
static std::string NameAnswerTo(const std::string& playerId) { return "answer player " + playerId; }

FriendsSystem::FriendsSystem() = default;
FriendsSystem::~FriendsSystem() = default;

void FriendsSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(FriendsAction::Init, &FriendsSystem::OnInit);
  Listen(FriendsUIEvent::SendInvitationClicked, &FriendsSystem::OnSendInvitationClicked);
  Listen(FriendsUIEvent::RemoveFriendClicked, &FriendsSystem::OnRemoveFriendClicked);
  Listen(FriendsUIEvent::AcceptFriendRequest, &FriendsSystem::OnAcceptFriendRequestClicked);
  Listen(FriendsUIEvent::DenyFriendRequest, &FriendsSystem::OnDenyFriendRequestClicked);
  Listen(FriendsUIEvent::SearchFriendsClicked, &FriendsSystem::OnSearchFriendsClicked);
  Listen(FriendsUIEvent::OpenedWindow, &FriendsSystem::OnOpenedFriendsWindow);
  Listen(FriendsUIEvent::ClosedWindow, &FriendsSystem::OnClosedFriendsWindow);
  Listen(advertising::AdvertisingEvent::HibernateBackendRequests, &FriendsSystem::OnHibernate);

  socialFriends = New<SocialFriends>(this);
  socialFriends->Init();
}

void FriendsSystem::DeInit() {
  isLoaded = false;
  socialFriends = nullptr;
}

bool FriendsSystem::IsFriendOrRequester(const std::string& playerId) const {
  return Lists(*friendItems, playerId) || Lists(*friendRequestItems, playerId);
}

void FriendsSystem::AskFoundFriend(const std::string& playerId) {
  unfriendedIds.erase(playerId);
  Backend->Friends->SendFriendRequest(playerId, {}, {});
}

// --- Polling

void FriendsSystem::OnInit() {
  isLoaded = true;
  GetAllFriends();
  StartUpdateFriendData(slowUpdate);
  requestsDueAt = Time::Now() + slowUpdate;
  EventManager->QueueEvent(FriendsEvent::Initialized);
  socialFriends->InitNetworks();
}

void FriendsSystem::UpdateSystem(float) {
  if (!isLoaded) return;
  const bool mayAsk = TutorialState::Allows(Gate::News) && !isHibernating;
  if (Time::Now() >= contactsDueAt) {
    StartUpdateFriendData(contactsInterval);
    if (mayAsk) GetAllFriends();
  }
  if (Time::Now() >= requestsDueAt) {
    requestsDueAt = Time::Now() + slowUpdate;
    if (mayAsk) GetRequests();
  }
  socialFriends->Update();
}

void FriendsSystem::StartUpdateFriendData(double interval) {
  contactsInterval = interval;
  contactsDueAt = Time::Now() + interval;
}

void FriendsSystem::OnOpenedFriendsWindow() {
  GetAllFriends();
  StartUpdateFriendData(frequentUpdate);
}

void FriendsSystem::OnClosedFriendsWindow() { StartUpdateFriendData(slowUpdate); }

void FriendsSystem::GetAllFriends() { Backend->Friends->GetAllFriends(Then(&FriendsSystem::OnGetAllFriendsSuccess), {}); }

void FriendsSystem::GetRequests() { Backend->Friends->GetRequests(Then(&FriendsSystem::OnGetRequestsSuccess)); }

void FriendsSystem::OnGetAllFriendsSuccess(const Contacts& contacts) {
  friendItems->clear();
  for (const auto& contact : contacts->Items) {
    if (Lists(*friendItems, contact->Id) || unfriendedIds.contains(contact->Id)) continue;
    friendItems->push_back(CreateFriendItem(*contact));
    if (socialFriends) socialFriends->AddSocialIdsToFriendItem(friendItems->back());
  }
  EventManager->QueueEvent(FriendsEvent::FriendListUpdated, friendItems);
  GetRequests();
  UpdateOnlineStatus();
}

// The service answers from its cached contact list, so polling more often would bring nothing new.
void FriendsSystem::UpdateOnlineStatus() { Backend->Friends->GetFriendsOnlineStatus(Then(&FriendsSystem::OnOnlineStatus)); }

void FriendsSystem::OnOnlineStatus(const Ptr<backend::friends::FriendsOnlineStatusData>& statuses) {
  for (const auto& status : statuses->Items)
    for (const auto& item : *friendItems) {
      if (item->Id != status->Id || item->IsOnline == status->IsOnline) continue;
      item->IsOnline = status->IsOnline;
      item->CurrentMap = status->CurrentMap;
      EventManager->QueueEvent(FriendsEvent::FriendItemUpdated, item);
    }
}

void FriendsSystem::OnGetRequestsSuccess(const Contacts& requests) {
  friendRequestItems->clear();
  for (const auto& request : requests->Items) {
    if (Lists(*friendRequestItems, request->Id) || IsUnderWay(NameAnswerTo(request->Id))) continue;
    unfriendedIds.erase(request->Id);
    friendRequestItems->push_back(CreateFriendItem(*request));
  }
  EventManager->QueueEvent(FriendsEvent::FriendRequestsUpdated, friendRequestItems);
}

// --- The player's requests

void FriendsSystem::OnSendInvitationClicked(const std::string& playerId) {
  unfriendedIds.erase(playerId);
  const auto onSent = [=, this](const auto&) {
    EventManager->QueueEvent(FriendsUIEvent::FriendAdded, playerId);
    GetAllFriends();
  };
  const auto onRefused = [=, this] {
    EventManager->QueueEvent(FriendsUIEvent::FriendRemoved, playerId);  // so that the player can ask again
    GetAllFriends();
  };
  Do(
      {.Name = "ask player " + playerId,
       .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_REQUEST,
       .Refusals = {{"1", "Player.Gone"}},
       .Undo = onRefused},
      [=, this](const auto& onDone, const auto& onError) { Backend->Friends->SendFriendRequest(playerId, onDone, onError); }, onSent);
}

void FriendsSystem::OnRemoveFriendClicked(const std::string& playerId) {
  unfriendedIds.insert(playerId);
  std::erase_if(*friendItems, [&](const auto& item) { return item->Id == playerId; });
  EventManager->QueueEvent(FriendsEvent::FriendListUpdated, friendItems);

  const auto onRemoved = [=, this](const auto& answer) {
    EventManager->QueueEvent(FriendsUIEvent::FriendRemoved, playerId);
    EventManager->QueueEvent(FriendsEvent::FriendRemoved, answer->FriendId);
    GetAllFriends();
  };
  const auto onRefused = [=, this] {
    unfriendedIds.erase(playerId);
    GetAllFriends();
  };
  Do(
      {.Name = "unfriend player " + playerId, .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_CANCEL, .Undo = Then(onRefused)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Friends->DenyFriendRequest(playerId, onDone, onError); }, onRemoved);
}

void FriendsSystem::OnAcceptFriendRequestClicked(const std::string& playerId) {
  const auto onAccepted = [this](const auto& answer) {
    EventManager->QueueEvent(FriendsEvent::FriendAdded, answer->FriendId);
    OnFriendRequestReaction();
  };
  const auto onRefused = [=, this] {
    std::erase_if(*friendItems, [&](const auto& item) { return item->Id == playerId; });
    EventManager->QueueEvent(FriendsEvent::FriendListUpdated, friendItems);
    OnFriendRequestReaction();
  };
  std::ranges::copy_if(*friendRequestItems, std::back_inserter(*friendItems), [&](const auto& item) { return item->Id == playerId; });
  EventManager->QueueEvent(FriendsEvent::FriendListUpdated, friendItems);
  Do(
      {.Name = NameAnswerTo(playerId), .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_ACCEPT, .Undo = onRefused},
      [=, this](const auto& onDone, const auto& onError) { Backend->Friends->AcceptFriendRequest(playerId, onDone, onError); }, onAccepted);
  GetRequests();
}

void FriendsSystem::OnDenyFriendRequestClicked(const std::string& playerId) {
  Do(
      {.Name = NameAnswerTo(playerId),
       .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_CANCEL,
       .Undo = Then(&FriendsSystem::OnFriendRequestReaction)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Friends->DenyFriendRequest(playerId, onDone, onError); },
      &FriendsSystem::OnFriendRequestReaction);
  GetRequests();
}

void FriendsSystem::OnFriendRequestReaction() {
  GetRequests();
  GetAllFriends();
}

void FriendsSystem::OnSearchFriendsClicked(const std::string& name) {
  Do(
      {.Name = "search players called " + name,
       .ErrorCode = MessageErrorCodes::BACKEND_SOCIAL_SEARCH,
       .Explain = shell::ExplainWhileOpen(FriendsWindowContext::SceneId)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Friends->GetPlayersByName(name, onDone, onError); },
      &FriendsSystem::OnPlayersFound);
}

void FriendsSystem::OnPlayersFound(const Contacts& found) {
  searchedPlayersItems->clear();
  for (const auto& player : found->Items)
    if (searchedPlayersItems->size() < mostFoundPlayers && !Lists(*searchedPlayersItems, player->Id))
      searchedPlayersItems->push_back(CreateFriendItem(*player));
  EventManager->QueueEvent(FriendsEvent::PlayersFound, searchedPlayersItems);
}

}  // namespace vantor::friends
