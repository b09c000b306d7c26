#include "game/Features/Friends/Contexts/FriendsListContext.h"

#include <ranges>

#include "engine/Net/IgnoreCase.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Contexts/FriendItemContext.h"
#include "game/Features/Friends/Data/FriendItem.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"

namespace vantor::friends {

using socialnetwork::SocialNetworkType;

static bool FriendListComparison(const Ptr<FriendItemContext>& a, const Ptr<FriendItemContext>& b) {
  if (a->Pending.Get() != b->Pending.Get()) return a->Pending;
  if (a->Level.Get() != b->Level.Get()) return a->Level < b->Level;
  return engine::IgnoreCase()(a->Name.Get(), b->Name.Get());
}

FriendsListContext::FriendsListContext() : SelectedFriend(New<FriendItemContext>()) {}
FriendsListContext::~FriendsListContext() = default;

FIELDS_OF(FriendsListContext, BASE(GameContext), FriendItems, FriendRequestItems, AllFriendItems, NoFriends, RequestCount, ShowTabFriends,
          ShowTabRequestFriends, ShowFriendProfile, SelectedFriend, SearchedPlayerItems, HasSearched, ShowNoPlayersFound, SearchFriendField,
          SelectedItemName, SelectedItemTitle, HasPlayerToInvite, IsFacebookLoggedIn, IsGameCenterLoggedIn, OnClickShowRequests,
          OnClickBackToFriends, OnClickShowFriendProfile, OnClickFacebook, OnClickGooglePlus, OnInviteFriend, OnClickSearchFriends,
          OnClickInviteFriend, OnCancelInvitation)

void FriendsListContext::SetEventListeners() {
  Listen(FriendsEvent::FriendListUpdated, &FriendsListContext::OnFriendListLoaded);
  Listen(FriendsEvent::FriendItemUpdated, &FriendsListContext::OnFriendItemUpdated);
  Listen(FriendsEvent::FriendRequestsUpdated, &FriendsListContext::OnFriendRequestsUpdated);
  Listen(FriendsEvent::PlayersFound, &FriendsListContext::OnPlayersFound);
  Listen(FriendsUIEvent::InviteFriendClicked, &FriendsListContext::OnInviteFriendClicked);
  Listen(FriendsUIEvent::ClosedWindow, &FriendsListContext::OnCancelInvitation);
  Listen(socialnetwork::SocialNetworkEvent::LoggedIn, &FriendsListContext::OnLoggedIn);
  Listen(socialnetwork::SocialNetworkEvent::LoggedOut, &FriendsListContext::OnLoggedOut);
  Listen(operations::RealTimeOperationEvent::OperationStarted, &FriendsListContext::OnClickBackToFriends);
}

void FriendsListContext::OnCancelInvitation() { OnInviteFriendClicked(nullptr); }

void FriendsListContext::ShowTab(bool ofFriends) {
  ShowTabFriends = ofFriends;
  ShowTabRequestFriends = !ofFriends;
  Logger(this).LogDebug("Show Tab Friends: {0}", ofFriends);
}

// --- The lists

Ptr<FriendItemContext> FriendsListContext::MakeEntry(const FriendItem& item) const {
  auto entry = New<FriendItemContext>();
  entry->Init(EventManager, EntityManager);
  entry->Show(item);
  return entry;
}

void FriendsListContext::OnFriendListLoaded(const Items& items) {
  FriendItems.Clear();
  std::ranges::stable_sort(*items, {}, [](const auto& item) { return item->Level; });
  for (const auto& item : *items) {
    const auto entry = MakeEntry(*item);
    entry->IsFriend = entry->ShowFriend = true;
    entry->Pending = item->Pending;
    FriendItems.Add(entry);
  }
  UpdateFriendItems();
}

void FriendsListContext::OnFriendItemUpdated(const Ptr<FriendItem>& item) {
  for (const auto& entry : FriendItems)
    if (entry->Id == item->Id) entry->Show(*item);
}

void FriendsListContext::OnFriendRequestsUpdated(const Items& items) {
  FriendRequestItems.Clear();
  for (const auto& item : *items) {
    const auto entry = MakeEntry(*item);
    entry->ShowFriendRequest = true;
    FriendRequestItems.Add(entry);
  }
  RequestCount = FriendRequestItems.GetCount();
  if (RequestCount == 0) ShowTab(true);
  EventManager->QueueEvent(FriendsEvent::UpdateOnUpdateOpenFriendRequestsCount, RequestCount.Get());
  UpdateFriendItems();
}

void FriendsListContext::UpdateFriendItems() {
  std::vector<Ptr<FriendItemContext>> entries(FriendRequestItems.begin(), FriendRequestItems.end());
  entries.insert(entries.end(), FriendItems.begin(), FriendItems.end());
  std::ranges::stable_sort(entries, FriendListComparison);
  AllFriendItems.Assign(entries);
  NoFriends = entries.empty();
  UpdateSearchedPlayers();
}

// --- Finding and inviting players

void FriendsListContext::OnClickSearchFriends() {
  if (!SearchFriendField.Get().empty()) EventManager->QueueEvent(FriendsUIEvent::SearchFriendsClicked, SearchFriendField.Get());
}

void FriendsListContext::OnPlayersFound(const Items& items) {
  SearchedPlayerItems.Clear();
  for (const auto& item : *items | std::views::take(MaxFriendSearchResults)) SearchedPlayerItems.Add(MakeEntry(*item));
  UpdateSearchedPlayers();
  HasSearched = true;
  ShowNoPlayersFound = items->empty();
}

void FriendsListContext::UpdateSearchedPlayers() {
  for (const auto& found : SearchedPlayerItems)
    found->CanBeInvited = std::ranges::none_of(AllFriendItems, [&](const auto& known) { return known->Id == found->Id; });
}

void FriendsListContext::OnInviteFriendClicked(const Ptr<FriendItemContext>& entry) {
  playerToInvite = entry;
  HasPlayerToInvite = bool(entry);
  if (!entry) return;
  SelectedItemName = entry->Name;
  SelectedItemTitle = entry->Title;
}

void FriendsListContext::OnClickInviteFriend() {
  if (!playerToInvite) return;
  EventManager->QueueEvent(FriendsUIEvent::SendInvitationClicked, playerToInvite->Id);
  playerToInvite->CanBeInvited = false;
  OnCancelInvitation();
}

// --- Social networks

void FriendsListContext::ConnectTo(SocialNetworkType network) {
  Logger(this).LogDebug("Click Login Button {0}", ToName(network));
  EventManager->QueueEvent(socialnetwork::SocialNetworkUIEvent::ConnectToNetworkClicked, network);
}

void FriendsListContext::OnInviteFriend() {
  Logger(this).LogDebug("Click Invite Button Facebook");
  EventManager->QueueEvent(socialnetwork::SocialNetworkUIEvent::InviteFacebookFriend, SocialNetworkType::Facebook);
}

void FriendsListContext::SetLoggedIn(SocialNetworkType network, bool isLoggedIn) {
  if (network == SocialNetworkType::Facebook) IsFacebookLoggedIn = isLoggedIn;
  if (network == SocialNetworkType::GameCenter) IsGameCenterLoggedIn = isLoggedIn;
}

}  // namespace vantor::friends
