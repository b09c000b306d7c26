#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Features/Friends/Data/FriendItem.h"

namespace vantor::friends {

class SocialFriends;

// Keeps the player's friends, their requests and the players found by name in step with the server.
class FriendsSystem : public BackendSystem {
 public:
  using Items = List<Ptr<FriendItem>>;

  FriendsSystem();
  ~FriendsSystem() override;
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  void UpdateSystem(float seconds) override;

  void GetAllFriends();
  const Items& GetFriendItems() const { return *friendItems; }
  bool IsFriendOrRequester(const std::string& playerId) const;
  void AskFoundFriend(const std::string& playerId);  // whom a social network knows, even if the player had removed him
  bool IsHibernating() const { return isHibernating; }
  FIELDS(FriendsSystem, BASE(BackendSystem))

 private:
  using Contacts = Ptr<backend::friends::GetAllFriendItemsResponseData>;

  void OnInit();
  void OnOpenedFriendsWindow();
  void OnClosedFriendsWindow();
  void OnHibernate(bool hibernates) { isHibernating = hibernates; }
  void StartUpdateFriendData(double interval);

  void GetRequests();
  void UpdateOnlineStatus();
  void OnOnlineStatus(const Ptr<backend::friends::FriendsOnlineStatusData>& statuses);
  void OnGetAllFriendsSuccess(const Contacts& contacts);
  void OnGetRequestsSuccess(const Contacts& requests);

  void OnSendInvitationClicked(const std::string& playerId);
  void OnRemoveFriendClicked(const std::string& playerId);
  void OnAcceptFriendRequestClicked(const std::string& playerId);
  void OnDenyFriendRequestClicked(const std::string& playerId);
  void OnFriendRequestReaction();
  void OnSearchFriendsClicked(const std::string& name);
  void OnPlayersFound(const Contacts& found);

  Ptr<Items> friendItems = New<Items>(), friendRequestItems = New<Items>(), searchedPlayersItems = New<Items>();
  std::set<std::string> unfriendedIds;  // hidden even if the server still lists them
  Ptr<SocialFriends> socialFriends;

  bool isLoaded = false, isHibernating = false;
  double contactsInterval = 0, contactsDueAt = 0, requestsDueAt = 0;  // game time
};

}  // namespace vantor::friends
