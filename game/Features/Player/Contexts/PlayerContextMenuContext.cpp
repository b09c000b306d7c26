#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"

#include "engine/Widgets/Widgets.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"
#include "game/Features/Player/Utils/PlayerProfileUtils.h"
#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"
#include "game/Features/Syndicate/Systems/SyndicateSystem.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/WindowModels.h"

namespace vantor::player {

using syndicate::SyndicateSystem;

void PlayerContextMenuContext::Open(glm::vec3 position, int playerId, const std::string& playerName, bool enableSyndicate,
                                    bool canBeUnfriended) {
  auto menu = New<PlayerContextMenuContext>();
  menu->Position = AdjustPosition(position);
  menu->PlayerId = playerId;
  menu->PlayerName = playerName;
  menu->EnableSyndicate = enableSyndicate;
  menu->CanBeUnfriended = canBeUnfriended;
  menu->CanBeVisited = !visiting::Visit::IsOn;
  menu->CanBeManaged = SyndicateSystem::Instance->GetRightsOver(playerId, playerName)->CanAdminstrate();
  if (menu->CanBeManaged) menu->CloseOn(syndicate::SyndicateEvent::MembershipEnded);
  shell::WindowManager::Instance->OpenWindow(WindowId, menu);
}

glm::vec3 PlayerContextMenuContext::AdjustPosition(glm::vec3 position) {
  const auto screen = Widgets::GetScreenSize();
  return {std::clamp(position.x, 0.09f * screen.x, 0.91f * screen.x), std::clamp(position.y, 0.f, 0.78f * screen.y), position.z};
}

void PlayerContextMenuContext::OnProfile() {
  auto profile = New<PlayerProfileWindowContext>();
  profile->IsVisiting = true;
  profile->ShowVisitButton = CanBeVisited.Get();
  profile->ShowVisitSyndicateButton = EnableSyndicate;
  PlayerProfileUtils::CreateVisitedPlayerProfileWindow(PlayerId, GetEventManager(), profile);
  Close();
}

void PlayerContextMenuContext::OnVisit() {
  GetEventManager()->QueueEvent(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(PlayerId));
  Close();
}

void PlayerContextMenuContext::OnManage() {
  GetEventManager()->FireImmediately(visiting::VisitPlayerEvent::UpdateSyndicateAdminRights,
                                     SyndicateSystem::Instance->GetRightsOver(PlayerId, PlayerName));
  Close();
  ui::WindowModels::Open("SyndicateUserAdmin");
}

void PlayerContextMenuContext::OnUnfriend() {
  if (CanBeUnfriended)
    WindowUtils::Ask("Friendship.Remove.Title", "Friendship.Remove.Friend", "PlayerMenu.Unfriend",
                     core::NewEvent(friends::FriendsUIEvent::RemoveFriendClicked, std::to_string(PlayerId)), PlayerName);
  Close();
}

}  // namespace vantor::player
