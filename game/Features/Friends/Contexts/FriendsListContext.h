#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Shell/GameContext.h"

namespace vantor::friends {

class FriendItemContext;
struct FriendItem;

// The friends view: friends and requests, the search for players, and the Facebook buttons.
class FriendsListContext : public GameContext {
 public:
  FriendsListContext();
  ~FriendsListContext() override;

  static constexpr int MaxFriendSearchResults = 50;

  Collection<Ptr<FriendItemContext>> FriendItems, FriendRequestItems;
  Collection<Ptr<FriendItemContext>> AllFriendItems;  // both, sorted
  Property<bool> NoFriends;
  Property<int> RequestCount;
  Property<bool> ShowTabFriends{true}, ShowTabRequestFriends;
  Property<bool> ShowFriendProfile;
  Ptr<FriendItemContext> SelectedFriend;

  Collection<Ptr<FriendItemContext>> SearchedPlayerItems;
  Property<bool> HasSearched, ShowNoPlayersFound;
  Property<std::string> SearchFriendField;
  Property<std::string> SelectedItemName, SelectedItemTitle;  // the player to invite
  Property<bool> HasPlayerToInvite;

  Property<bool> IsFacebookLoggedIn, IsGameCenterLoggedIn;

  void OnClickShowRequests() { ShowTab(false); }
  void OnClickBackToFriends() { ShowTab(true); }
  void OnClickShowFriendProfile() { ShowFriendProfile = true; }
  void OnClickFacebook() { ConnectTo(socialnetwork::SocialNetworkType::Facebook); }
  void OnClickGooglePlus() { ConnectTo(socialnetwork::SocialNetworkType::GooglePlus); }
  void OnInviteFriend();
  void OnClickSearchFriends();
  void OnClickInviteFriend();
  void OnCancelInvitation();
  FIELDS_IN_SOURCE(FriendsListContext)

 private:
  using Items = Ptr<List<Ptr<FriendItem>>>;

  void SetEventListeners() override;
  void OnFriendListLoaded(const Items& items);
  void OnFriendItemUpdated(const Ptr<FriendItem>& item);
  void OnFriendRequestsUpdated(const Items& items);
  void OnPlayersFound(const Items& items);
  void OnInviteFriendClicked(const Ptr<FriendItemContext>& entry);
  void OnLoggedIn(socialnetwork::SocialNetworkType network) { SetLoggedIn(network, true); }
  void OnLoggedOut(socialnetwork::SocialNetworkType network) { SetLoggedIn(network, false); }
  void SetLoggedIn(socialnetwork::SocialNetworkType network, bool isLoggedIn);

  void ConnectTo(socialnetwork::SocialNetworkType network);
  void ShowTab(bool ofFriends);
  Ptr<FriendItemContext> MakeEntry(const FriendItem& item) const;
  void UpdateFriendItems();
  void UpdateSearchedPlayers();  // who is listed already can't be invited

  Ptr<FriendItemContext> playerToInvite;
};

}  // namespace vantor::friends
