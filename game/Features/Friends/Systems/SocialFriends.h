#pragma once

#include "game/Features/Friends/Systems/FriendsSystem.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Utils/ProfilePictureLoader.h"

namespace vantor::friends {

// Owns the social networks, and turns the friends that they report into friends in the game.
class SocialFriends : public core::SubSystem<FriendsSystem> {
 public:
  using SubSystem::SubSystem;

  void Init() override;
  void InitNetworks();
  void Update();
  void AddSocialIdsToFriendItem(const Ptr<FriendItem>& item);  // only Facebook's are attached

 private:
  using Type = socialnetwork::SocialNetworkType;

  struct SocialFriendsItem : Object {
    std::string Id;        // on the network
    std::string PlayerId;  // in the game, once the server has named it
    std::string ProfileImage;
  };
  struct Network {
    const char* Code = "";  // the server's name for it
    Ptr<socialnetwork::ISocialNetwork> Service;
    std::vector<Ptr<SocialFriendsItem>> Friends;
    std::vector<std::string> IdsToLookUp;
  };

  void OnConnectToNetworkClicked(Type type);
  void OnInviteFriend(Type type);
  void OnLinkPlayerAccount(const Ptr<backend::friends::LinkPlayerAccountData>& data);
  void OnSocialNetworkUnlink(const std::string& code);

  void OnFriendsLoaded(Type type);
  void LoadProfilImage(const Ptr<SocialFriendsItem>& socialFriend, const std::string& address);
  void AddFriendsFromSocialNetwork(Type type);
  void SearchNextBatch(Type type, Network& network);
  void OnFriendsFound(Type type, const backend::friends::FindFriendsData& found);

  std::map<Type, Network> networks;
  socialnetwork::ProfilePictureLoader pictures;
  double timeOfNextFriendSearch = 0;  // real time
};

}  // namespace vantor::friends
