#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::socialnetwork {

struct SocialFriendItmeContext : Context {
  Property<std::string> FirstName, Gender, ProfilePicture;
  FIELDS(SocialFriendItmeContext, BASE(Context), FirstName, Gender, ProfilePicture)
};

class SocialNetworkContext : public GameContext {
 public:
  Collection<Ptr<SocialFriendItmeContext>> FriendItems;
  FIELDS(SocialNetworkContext, BASE(GameContext), FriendItems)
};

}  // namespace vantor::socialnetwork
