#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::socialnetwork {

// A friend on a social network.
struct SocialFriendItmeContext : Context {
  Property<std::string> FirstName, Gender, ProfilePicture;
  FIELDS(SocialFriendItmeContext, BASE(Context), FirstName, Gender, ProfilePicture)
};

// The friends on a social network, for a screen that lists them apart from the game's own.
class SocialNetworkContext : public GameContext {
 public:
  Collection<Ptr<SocialFriendItmeContext>> FriendItems;
  FIELDS(SocialNetworkContext, BASE(GameContext), FriendItems)
};

}  // namespace vantor::socialnetwork
