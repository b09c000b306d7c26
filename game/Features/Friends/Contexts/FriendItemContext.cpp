#include "game/Features/Friends/Contexts/FriendItemContext.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Friends/Data/FriendItem.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"

namespace vantor::friends {

void FriendItemContext::Show(const FriendItem& item) {
  Id = item.Id;
  Name = item.Name;
  Level = item.Level;
  ParagonLevel = GetBackend()->PlayerStatus->GetParagonLevel(item.Level);
  HasParagonLevel = ParagonLevel > 0;
  HQLevel = item.HQLevel;
  Medals = item.Medals;
  ACP = item.Points;
  IsOnline = item.IsOnline;
  Flag = item.Flag;
  Title = item.Title;
  Emblem = ParseNumber<int>(item.Emblem).value_or(0);
  IsSyndicateMember = item.IsSyndicateMember();

  const auto facebookId = item.SocialIds.find(socialnetwork::SocialNetworkType::Facebook);
  Social = facebookId == item.SocialIds.end() ? NoSocialId : facebookId->second;
  ProfilePicture = item.ProfileImage;
}

// Friends from Facebook would be found again at once, so they can't be removed.
void FriendItemContext::OnClickFriend(glm::vec3 position) {
  const auto playerId = ParseNumber<int>(Id);
  if (playerId)
    player::PlayerContextMenuContext::Open(position, *playerId, Name, IsSyndicateMember, IsFriend && Social.Get() == NoSocialId);
}

void FriendItemContext::OnClickInvite() { EventManager->QueueEvent(FriendsUIEvent::InviteFriendClicked, Ptr(this)); }
void FriendItemContext::OnClickAcceptFriendRequest() { EventManager->QueueEvent(FriendsUIEvent::AcceptFriendRequest, Id); }
void FriendItemContext::OnCLickDenyFriendRequest() { EventManager->QueueEvent(FriendsUIEvent::DenyFriendRequest, Id); }

}  // namespace vantor::friends
