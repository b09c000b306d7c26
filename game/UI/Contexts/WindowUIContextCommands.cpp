#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Input/Block.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"

namespace vantor::ui {

using friends::FriendsUIEvent;
using input::BlockEvent;
using realtimeoperations::CurrentOperation;
using streetbuilder::StreetBuildingEvent;
using streetbuilder::StreetDestroyBuilderEvent;
using streetbuilder::StreetMode;
using supervisors::SupervisorsEvent;
using visiting::VisitPlayerAction;

static constexpr int seasonInfoScreen = 20;

// --- One press at a time

void WindowUIContext::TemporalyBlockInput(float seconds) {
  for (const auto kind : std::initializer_list<input::Block::Kind>{BlockEvent::BlockMultiplyButtonInput, BlockEvent::BlockAllGestures})
    input::Block::HoldFor(seconds, EventManager, kind);
}

void WindowUIContext::LeaveMap() {
  EventManager->QueueEvent(operations::RealTimeOperationEvent::CloseRingMenu);
  EventManager->QueueEvent(building::BuildingContextMenuEvent::OnBuildAbort);
}

bool WindowUIContext::TakesPress(float blockTime) {
  if (isShowingWindow) return false;
  LeaveMap();
  TemporalyBlockInput(blockTime);
  return true;
}

bool WindowUIContext::Show(const std::string& windowId, const Value& data) {
  if (!WindowModels::Open(windowId, data)) return false;
  ClosePanels();
  return true;
}

void WindowUIContext::ClosePanels() {
  LeaveStreetMode();
  HidePanelSettings();
}

// --- The HQ's windows

void WindowUIContext::OpenAutoMissions() {
  if (Press("AutoMissionOverview")) EventManager->QueueEvent(tutorial::TutorialEvent::AutoAlarmOpen);
}

void WindowUIContext::OpenAutoMissionButton() {
  OpenAutoMissions();
  EventManager->QueueEvent(automissions::AutoMissionEvent::AutoMissionSelect);
}

void WindowUIContext::OnOpenAutoMission(const core::GameEvent& event) {
  if (AutoMissionButtonInteractable && event.EventData.IsNone()) OpenAutoMissions();
}

void WindowUIContext::OnOpenOperationMap() {
  if (MapButtonInteractable) OpenWindow("OperationMap");
}

void WindowUIContext::OnOpenSyndicatePage() {
  isShowSyndicate = true;
  Show("TabMenu_Friends");
}

void WindowUIContext::OpenPlayerProfile() { visiting::Visit::IsOn ? Show("PlayerProfile", visitedPlayerId) : Press("PlayerProfile"); }

void WindowUIContext::OpenSettings() {
  if (!CurrentOperation::IsDecided() && TakesPress()) OnOpenSettings();
}

void WindowUIContext::OnOpenSettings() {
  if (Show("Options")) EventManager->FireImmediately(options::GameOptionsEvents::UpdateMenus);
}

void WindowUIContext::OpenHelp() {
  if (TakesPress() && !CurrentOperation::IsDecided()) Show("HelpMainMenu");
}

void WindowUIContext::OpenSeasonInfo() {
  if (!TakesPress()) return;
  EventManager->QueueEvent(MenuBarUIEvent::OpenInfoScreenNumber, seasonInfoScreen);
  ClosePanels();
}

// --- Buttons handled by other features

void WindowUIContext::OpenShop() {
  if (!TakesPress()) return;
  core::StopwatchSystem::Go("Shop loading");
  EventManager->QueueEvent(MenuBarUIEvent::ShopButtonClicked);
  ClosePanels();
}

void WindowUIContext::OpenUnits() {
  if (!TakesPress()) return;
  EventManager->QueueEvent(MenuBarUIEvent::RescueTeamOverviewButtonClicked);
  ClosePanels();
}

void WindowUIContext::OpenInventory() {
  EventManager->QueueEvent(MenuBarUIEvent::InventoryButtonClicked);
  ClosePanels();
}

// --- Fold-out panels

void WindowUIContext::OpenChat() {
  if (!ShowChatView && !TakesPress(.5f)) return;
  ShowChat(!ShowChatView);
  ClosePanels();
}

void WindowUIContext::ShowChat(bool show) {
  if (ShowChatView == show) return;
  ShowChatView = show;
  EventManager->QueueEvent(MenuBarUIEvent::ChatButtonClicked, show);
}

void WindowUIContext::TogglePanelSettings() {
  if (!ShowPanelSettingsOpen && CurrentOperation::IsDecided()) return;
  ShowPanelSettingsOpen = !ShowPanelSettingsOpen;
}

// --- Streets

// In its mode, either button is a green tick.
void WindowUIContext::OpenStreet() {
  if (isShowingWindow) return;
  if (StreetMode::IsDrawing) return EventManager->QueueEvent(StreetBuildingEvent::FinishStreetBuilding);
  StartStreetMode(StreetBuildingEvent::StartStreetBuilding, "Hud.Roads.Hint");
}

void WindowUIContext::OpenStreetDestroy() {
  if (isShowingWindow) return;
  if (StreetMode::IsRemoving) return EventManager->QueueEvent(StreetDestroyBuilderEvent::DestroyConfirm);
  StartStreetMode(StreetDestroyBuilderEvent::StartStreetDestruction, "Hud.RemoveRoads.Hint");
}

void WindowUIContext::StartStreetMode(const EventWith<>& start, const std::string& hint) {
  ClosePanels();
  EventManager->QueueEvent(start);
  if (TutorialState::Allows(Gate::Advice)) EventManager->QueueEvent(SupervisorsEvent::ShowHintSmallWithAutoSkip, hint);
}

void WindowUIContext::LeaveStreetMode() {
  if (StreetMode::IsDrawing) EventManager->QueueEvent(StreetBuildingEvent::EndStreetBuilding);
  if (StreetMode::IsRemoving) EventManager->QueueEvent(StreetDestroyBuilderEvent::EndStreetDestruction);
}

// --- Visits

void WindowUIContext::TellOfVisited(const std::string& text) {
  WindowUtils::ShowInformationDialog("Information.Title", text, nullptr, visitedPlayerName);
}

void WindowUIContext::OnLeavePlayer() {
  EventManager->QueueEvent(VisitPlayerAction::LeavePlayer);
  HidePanelSettings();
}

void WindowUIContext::OnUnfriend() {
  WindowUtils::Ask("Friendship.Remove.Title", "Friendship.Remove.Friend", "PlayerMenu.Unfriend",
                   NewEvent(FriendsUIEvent::RemoveFriendClicked, std::to_string(visitedPlayerId)), visitedPlayerName);
}

void WindowUIContext::OnSendInvitation() {
  AddFriendsButtonInteractable = false;
  EventManager->QueueEvent(FriendsUIEvent::SendInvitationClicked, std::to_string(visitedPlayerId));
}

// The friends window, which also opens during a visit, invites others.
bool WindowUIContext::IsHost(const std::string& playerId) const {
  return visiting::Visit::IsOn && playerId == std::to_string(visitedPlayerId);
}

void WindowUIContext::OnFriendInvited(const std::string& playerId) {
  if (!IsHost(playerId)) return;
  AddFriendsButtonInteractable = false;
  TellOfVisited("Friendship.Add.Friend");
}

void WindowUIContext::OnFriendRemoved(const std::string& playerId) {
  if (IsHost(playerId)) SetFriend(false);
}

void WindowUIContext::OnSendSyndicateInvitation() {
  const auto& own = *syndicate::SyndicateItem::Mine;
  if (!own.IsValid()) return;
  if (visitedPlayerHqLevel < syndicateMinHqLevel) return WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.HqTooLow");
  if (own.MembersCount >= syndicateMaxMemberCount)
    return WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.TooManyMembers");
  EventManager->QueueEvent(syndicate::SyndicateUIEvent::Invite, std::to_string(visitedPlayerId));
}

}  // namespace vantor::ui
