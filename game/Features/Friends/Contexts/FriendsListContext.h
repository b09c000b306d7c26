#pragma once

#include "game/Features/Friends/Contexts/FriendItemContext.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"

namespace vantor::friends {

// The friends view: friends and requests, the search for players, and the Facebook buttons.
class FriendsListContext : public GameContext {
 public:
  static constexpr int MaxFriendSearchResults = 50;

  Collection<Ptr<FriendItemContext>> FriendItems, FriendRequestItems;
  Collection<Ptr<FriendItemContext>> AllFriendItems;  // both, sorted
  Property<bool> NoFriends;

  Collection<Ptr<FriendItemContext>> SearchedPlayerItems;
  Property<bool> ShowNoPlayersFound;
  Property<std::string> SearchFriendField;
  Property<std::string> SelectedItemName, SelectedItemTitle;  // of the player to invite
  Property<bool> HasPlayerToInvite;

  Property<bool> IsFacebookLoggedIn, IsGameCenterLoggedIn;

  void OnClickFacebook();
  void OnInviteFriend();
  void OnClickSearchFriends();
  void OnClickInviteFriend();
  void OnCancelInvitation() { OnInviteFriendClicked(nullptr); }
  FIELDS(FriendsListContext, BASE(GameContext), FriendItems, FriendRequestItems, AllFriendItems, NoFriends, SearchedPlayerItems,
         ShowNoPlayersFound, SearchFriendField, SelectedItemName, SelectedItemTitle, HasPlayerToInvite, IsFacebookLoggedIn,
         IsGameCenterLoggedIn, OnClickFacebook, OnInviteFriend, OnClickSearchFriends, OnClickInviteFriend, OnCancelInvitation)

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

  Ptr<FriendItemContext> MakeEntry(const FriendItem& item) const;
  void UpdateFriendItems();

  Ptr<FriendItemContext> playerToInvite;
};

}  // namespace vantor::friends
