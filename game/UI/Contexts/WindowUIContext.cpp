/*
 * Keeps the HUD's properties in step with the game. SetEventListeners subscribes to events of many
 * features: those in the FlagEvents table write their bool straight to properties, while others
 * are stored in plain fields such as showsHq or isSupervisorBig. Update reads the street mode and
 * calls UpdateHud, which derives visibility afresh from these fields. A property set by UpdateHud
 * can't be changed lastingly from elsewhere; change the field behind it instead. The visit
 * handlers remember the host and set the friend and syndicate buttons.
 */
#include "game/UI/Contexts/WindowUIContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Friends/Events/FriendsUIEvent.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitStages.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::ui {

using achievements::AchievementEvent;
using friends::FriendsEvent;
using friends::FriendsUIEvent;
using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;
using streetbuilder::StreetMode;
using syndicate::SyndicateEvent;
using visiting::VisitedPlayerEvent;
using visiting::VisitPlayerEvent;

// --- Events that only copy their bool to some properties

using Ui = WindowUIContext;
using Flag = Property<bool> Ui::*;

// Maps an event to the properties that take its bool. SetEventListeners subscribes each key, so a
// new entry is all that such an event needs. Give an event one entry only, since OnFlag uses the
// first match. UpdateHud writes none of these properties; one that it does write would be
// overwritten at the next Update.
static const std::vector<std::pair<EnumValue, std::vector<Flag>>>& FlagEvents() {
  static const std::vector<std::pair<EnumValue, std::vector<Flag>>> events{
      {SyndicateEvent::EnableSyndicates, {&Ui::EnableSyndicateButton}},
      {hintarrow::HintArrowEvents::ShowAEClaimArrow, {&Ui::ShowAEClaimArrow}},
      {RealTimeOperationEvent::ShowAlarmFWButton, {&Ui::ShowAlarmFWButton}},
      {RealTimeOperationEvent::ShowAlarmAMBButton, {&Ui::ShowAlarmAMBButton}},
      {RealTimeOperationEvent::ShowAlarmPOLButton, {&Ui::ShowAlarmPOLButton}},
      {RealTimeOperationEvent::ShowAlarmTHWButton, {&Ui::ShowAlarmTHWButton}},
      {RealTimeOperationEvent::ShowHQButton, {&Ui::ShowHQButton}},
      {RealTimeOperationEvent::SetRTEUIInteractable,
       {&Ui::AlarmFWButtonInteractable, &Ui::AlarmAMBButtonInteractable, &Ui::AlarmPOLButtonInteractable, &Ui::AlarmTHWButtonInteractable,
        &Ui::HQButtonInteractable, &Ui::FastAlarmButtonInteractable, &Ui::InventoryButtonInteractable, &Ui::ShopCreditsButtonInteractable,
        &Ui::ShopEmeraldsButtonInteractable, &Ui::ShopREPsButtonInteractable}},
      {RealTimeOperationEvent::SetHQUIInteractable,
       {&Ui::StreetDestroyButtonInteractable, &Ui::ChatButtonInteractable, &Ui::FriendsButtonInteractable, &Ui::MapButtonInteractable,
        &Ui::AutoMissionButtonInteractable, &Ui::ShopButtonInteractable, &Ui::StreetButtonInteractable, &Ui::LeaderboardsButtonInteractable,
        &Ui::AchievementsButtonInteractable, &Ui::InventoryButtonInteractable, &Ui::ShopCreditsButtonInteractable,
        &Ui::ShopEmeraldsButtonInteractable, &Ui::ShopREPsButtonInteractable, &Ui::PlayerProfilButtonInteractable,
        &Ui::UnitButtonInteractable, &Ui::AddFriendsButtonInteractable, &Ui::InviteToSyndicateButtonInteractable,
        &Ui::ExpBoosterButtonInteractable}},
      {RealTimeOperationEvent::SetAlarmButtonsInteractable,
       {&Ui::AlarmFWButtonInteractable, &Ui::AlarmAMBButtonInteractable, &Ui::AlarmPOLButtonInteractable, &Ui::AlarmTHWButtonInteractable}},
      {RealTimeOperationEvent::SetAlarmFWButtonsInteractable, {&Ui::AlarmFWButtonInteractable}},
      {RealTimeOperationEvent::SetAlarmAMBButtonsInteractable, {&Ui::AlarmAMBButtonInteractable}},
      {RealTimeOperationEvent::SetStreetButtonInteractable, {&Ui::StreetButtonInteractable}},
      {RealTimeOperationEvent::SetMapButtonInteractable, {&Ui::MapButtonInteractable}},
      {RealTimeOperationEvent::SetAutoMissionInteractable, {&Ui::AutoMissionButtonInteractable}},
      {RealTimeOperationEvent::SetFastAlarmButtonInteractable, {&Ui::FastAlarmButtonInteractable}},
      {RealTimeOperationEvent::SetShopButtonInteractable, {&Ui::ShopButtonInteractable}},
      {RealTimeOperationEvent::SetInventoryButtonInteractable, {&Ui::InventoryButtonInteractable}},
      {RealTimeOperationEvent::SetShopEmeraldsButtonInteractable, {&Ui::ShopEmeraldsButtonInteractable}},
      {RealTimeOperationEvent::SetShopCreditsButtonInteractable, {&Ui::ShopCreditsButtonInteractable}},
      {RealTimeOperationEvent::SetShopREPsButtonInteractable, {&Ui::ShopREPsButtonInteractable}},
      {RealTimeOperationEvent::SetPlayerProfilButtonInteractable, {&Ui::PlayerProfilButtonInteractable}},
  };
  return events;
}

void WindowUIContext::OnFlag(const core::GameEvent& event) {
  // The search result is used without a check for the end, so this handler may be registered only
  // for events in the table. Their data must be a bool.
  const auto& [type, flags] = *std::ranges::find(FlagEvents(), event.EventType, &std::pair<EnumValue, std::vector<Flag>>::first);
  for (const auto flag : flags) this->*flag = event.CastEventData<bool>();
}

void WindowUIContext::SetEventListeners() {
  for (const auto& [event, flags] : FlagEvents()) Listen(event, &Ui::OnFlag);

  // Most of these handlers only store what they are told, and the effect shows after the next
  // UpdateHud. OnSetRTEUIActive and OnHideUIOnSupervisorBig also write buttons that UpdateHud
  // leaves alone.
  Listen(RealTimeOperationEvent::SetHQUIActive, &Ui::OnSetHQUIActive);
  Listen(RealTimeOperationEvent::SetRTEUIActive, &Ui::OnSetRTEUIActive);
  Listen(RealTimeOperationEvent::HideActionMenu, &Ui::OnHideActionMenu);
  Listen(RealTimeOperationEvent::ShowActionMenu, &Ui::OnShowActionMenu);
  Listen(RealTimeOperationEvent::ShowFastAlarmButton, &Ui::OnShowFastAlarmButton);
  Listen(supervisors::SupervisorsEvent::HideUIOnSupervisorBig, &Ui::OnHideUIOnSupervisorBig);
  Listen(input::BlockEvent::BlockMultiplyButtonInput, &Ui::BlockInput);

  Listen(MenuBarUIEvent::CloseStreetMode, &Ui::LeaveStreetMode);

  Listen(RealTimeOperationEvent::EventCountChanged, &Ui::OnEventCountChanged);
  Listen(AchievementEvent::UpdateCollectibleAchievementCount, &Ui::OnUpdateCollectibleAchievementCount);
  Listen(FriendsEvent::UpdateOnUpdateOpenFriendRequestsCount, &Ui::OnUpdateOpenFriendRequestsCount);
  Listen(chat::ChatEvents::LinesCounted, &Ui::OnChatLinesCounted);

  ListenToVisits();
  ListenToWindowRequests();
}

void WindowUIContext::ListenToVisits() {
  Listen(VisitedPlayerEvent::WindowUIContext, &Ui::OnPlayerVisited);
  Listen(VisitPlayerEvent::UpdateSyndicateAdminRights, &Ui::OnUpdateSyndicateAdminRights);
  Listen(FriendsUIEvent::FriendAdded, &Ui::OnFriendInvited);
  Listen(FriendsUIEvent::FriendRemoved, &Ui::OnFriendRemoved);
  Listen(FriendsUIEvent::SelectedFriendListChanged, &Ui::OnSelectedFriendListChanged);
  Listen(RealTimeOperationEvent::OperationStarted, &Ui::OnOperationStarted);
  Listen(SyndicateEvent::SetSyndicateMinHqLevel, &Ui::OnSetSyndicateMinHqLevel);
  Listen(SyndicateEvent::SetSyndicateMaxMemberCount, &Ui::OnSetSyndicateMaxMemberCount);
  Listen(SyndicateEvent::VisitedPlayerInviteConfirmed, &Ui::OnVisitedPlayerInviteConfirmed);
  // These events bring the text to show, so TellOfVisited can take them directly. The confirmation
  // above brings none and needs a handler of its own, which supplies the key.
  for (const auto event :
       std::initializer_list<EventWith<std::string>>{SyndicateEvent::VisitedPlayerInviteFailed, SyndicateEvent::SyndicateApplyConfirmFailed,
                                                     SyndicateEvent::SyndicateInvitationAcceptedFailed})
    Listen(event, &Ui::TellOfVisited);
}

void WindowUIContext::ListenToWindowRequests() {
  Listen(MenuBarUIEvent::OpenAutoMissionsOverview, &Ui::OnOpenAutoMission);
  Listen(MenuBarUIEvent::MapSignClicked, &Ui::OnOpenOperationMap);
  Listen(MenuBarUIEvent::OpenInfoScreenNumber, &Ui::OnOpenInfoScreenNumber);
  Listen(MenuBarUIEvent::OpenSettings, &Ui::OnOpenSettings);
  Listen(MenuBarUIEvent::OpenSyndicatePage, &Ui::OnOpenSyndicatePage);

  // The events come from different enums, so they are converted to EnumValue to fit into one list.
  for (const EnumValue event : {EnumValue(MenuBarUIEvent::HideUI), EnumValue(selection::SelectionAction::ChangeSelection),
                                EnumValue(RealTimeOperationAction::CancelRealTimeOperation), EnumValue(RealTimeOperationEvent::HideUI)})
    Listen(event, &Ui::HidePanelSettings);
  for (const auto event : {MenuBarUIEvent::RealTimeOperationShopButtonClicked, MenuBarUIEvent::CreditsClicked,
                           MenuBarUIEvent::EmeraldsClicked, MenuBarUIEvent::TYPClicked, MenuBarUIEvent::REPClicked})
    Listen(event, &Ui::ClosePanels);
}

// --- What is shown

using Flags = std::vector<Flag>;

static void Set(Ui& ui, const Flags& flags, bool isShown) {
  for (const auto flag : flags) ui.*flag = isShown;
}

// All of it follows from what is going on.
void WindowUIContext::UpdateHud() {
  // Holds just the buttons that share one condition. Those for streets, chat and season info have
  // further conditions and are set one by one below.
  static const Flags hqButtons{&Ui::ShowButtonFriends,     &Ui::ShowButtonLeaderboards, &Ui::ShowButtonAchievement,
                               &Ui::ShowButtonAutoMission, &Ui::ShowButtonOperationMap, &Ui::ShowButtonUnitsOverview,
                               &Ui::ShowButtonShop};
  const Ptr<syndicate::SyndicateItem> own = syndicate::SyndicateItem::Mine;  // null until it is loaded
  const bool hasRoom = !isSupervisorBig, isTutorial = TutorialState::IsTutorialActive;
  const bool isHqFree = showsHq && hasRoom && !StreetMode::IsOn();
  Set(*this, hqButtons, isHqFree);
  // The two street buttons exclude each other only while a mode is on: during drawing this one
  // stays and the destroy button goes, during removing it is the other way round. That keeps the
  // button of the current mode within reach, which OpenStreet needs as a toggle.
  ShowButtonStreet = showsHq && hasRoom && !StreetMode::IsRemoving;
  ShowButtonStreetDestroy = showsHq && hasRoom && !StreetMode::IsDrawing;
  // The function pointer stays null until the info screens set it, so it is tested before the
  // call.
  ShowButtonEventInfo = isHqFree && HasSeasonInfo && HasSeasonInfo();
  // Existing lines are enough to offer the chat; without them it takes a valid syndicate of one's
  // own.
  ShowButtonChat = isHqFree && (hasChatLines || (own && own->IsValid()));
  ShowSettings = hasRoom && !StreetMode::IsOn();
  // A panel must not stay open once its button is gone. This has to come before needsRoom is
  // worked out, because HidePanelSettings clears ShowPanelSettingsOpen, which is read there.
  if (!ShowButtonChat) ShowChat(false);
  if (!ShowSettings) HidePanelSettings();

  ShowAlarmMenu = hasRoom && showsOperation;
  // The tutorial's flags count only while it is active. Otherwise the room alone decides, whatever
  // earlier events have stored in them.
  ShowActionMenu = hasRoom && (!isTutorial || tutorialShowsActionMenu);
  ShowFastAlarmButton = hasRoom && (!isTutorial || tutorialShowsFastAlarmButton);

  const bool needsRoom = isSupervisorBig || ShowPanelSettingsOpen;
  // Stores the new state and compares it with the old, so the event is queued only on a change,
  // not at each Update. If the settings panel opens while the supervisor is already big, needsRoom
  // stays true and nothing is sent.
  if (std::exchange(isMissionListShrunk, needsRoom) != needsRoom)
    EventManager->QueueEvent(MenuBarUIEvent::ShrinkAutoMissionList, needsRoom);
}

void WindowUIContext::OnSetRTEUIActive(bool show) {
  // UpdateHud doesn't derive these buttons, so they are written here. The events in the table can
  // still switch most of them singly afterwards; the last one to arrive wins.
  Set(*this, {&Ui::ShowHQButton, &Ui::ShowAlarmFWButton, &Ui::ShowAlarmAMBButton, &Ui::ShowAlarmPOLButton, &Ui::ShowAlarmTHWButton}, show);
  // Also resets both tutorial flags, so a HideActionMenu or ShowActionMenu must come after this
  // event to have an effect.
  showsOperation = tutorialShowsActionMenu = tutorialShowsFastAlarmButton = show;
}

void WindowUIContext::OnHideUIOnSupervisorBig(bool hide) {
  isSupervisorBig = hide;
  // Written directly because UpdateHud has no rule for this button; the other controls follow from
  // isSupervisorBig.
  if (TutorialState::IsTutorialActive) ShowHQButton = false;
}

void WindowUIContext::Update(float seconds) {
  GameContext::Update(seconds);
  // The properties still hold the mode of the previous Update, so they must be read before the
  // next lines overwrite them. Going straight from drawing to removing doesn't count as leaving,
  // as IsOn is checked again below.
  const bool wasInStreetMode = IsInStreetBuildMode || IsInStreetDestroyMode;
  IsInStreetBuildMode = StreetMode::IsDrawing;
  IsInStreetDestroyMode = StreetMode::IsRemoving;
  // One Silence object lasts for the whole street mode: it is created on entering, kept while the
  // mode is on, and destroyed on leaving.
  if (!StreetMode::IsOn())
    silence.reset();
  else if (!silence)
    silence.emplace();
  UpdateHud();
  // What explained the mode is of no use any more. The tutorial has its own words.
  if (wasInStreetMode && !StreetMode::IsOn() && TutorialState::Allows(Gate::Advice))
    EventManager->QueueEvent(supervisors::SupervisorsEvent::DismissHint);
}

// --- Visits

void WindowUIContext::OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& player) {
  Logger(this).LogInfo("[WindowUIContext.OnPlayerVisited]");
  // Kept for later, as the visit's buttons are pressed long after this event. The player must not
  // be null.
  visitedPlayerId = player->PlayerId;
  visitedPlayerName = player->PlayerName;
  visitedPlayerHqLevel = player->HqLevel;
  // Has to come before the check for an open request, which then clears only IsFriendAlreadyAdded.
  // A friend whose request is still open thus ends up with that false and the add button unusable.
  SetFriend(player->IsFriend);
  if (player->IsFriendRequestOpen) IsFriendAlreadyAdded = false;  // who has not agreed yet can't be asked again, nor be left
  // Comes last, when this context's own state already describes the new host.
  visiting::PassOn<VisitedPlayerEvent::WindowUIContext>(*EventManager, player);
}

// Sets both properties together so that they stay opposites: who is a friend can't be added again.
// Only an open request in OnPlayerVisited departs from this.
void WindowUIContext::SetFriend(bool isFriend) {
  IsFriendAlreadyAdded = isFriend;
  AddFriendsButtonInteractable = !isFriend;
}

void WindowUIContext::OnUpdateSyndicateAdminRights(const Ptr<syndicate::SyndicateUserAdminRights>& rights) {
  // The two rights are independent, so a member may be able to invite without seeing the admin
  // button. The rights must not be null.
  ShowButtonSyndicateAdmin = rights->CanAdminstrate();
  ShowButtonInviteToSyndicate = rights->CanInvite();
}

}  // namespace vantor::ui
