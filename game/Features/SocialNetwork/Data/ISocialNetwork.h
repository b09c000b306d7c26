#pragma once
#include "game/Core/Vectors.h"

namespace vantor::socialnetwork {

// The server numbers the networks differently: never cast this to ServerSocialNetworkType.
ENUM(SocialNetworkType, Facebook, GooglePlus, GameCenter, GooglePlay)

// A friend on a network.
struct FriendData : Object {
  std::string Id;  // on the network
  std::string FirstName;
  std::string ProfileImagePath;  // the picture's address
  std::string ProfilImage;       // or the picture itself
};

// A social network or a device's game service. All calls return at once; results come as events.
class ISocialNetwork : public Object {
 public:
  std::string PlayerId;  // on the network; empty until it reports one
  Ptr<List<Ptr<FriendData>>> Friends = New<List<Ptr<FriendData>>>();

  virtual void Init() {}  // may sign in silently
  virtual bool IsLoggedIn() const = 0;
  virtual void Login() = 0;
  virtual void Logout() = 0;
  virtual void GetFriends() = 0;
  virtual void InviteFriend() = 0;
};

}  // namespace vantor::socialnetwork
