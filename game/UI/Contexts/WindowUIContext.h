#pragma once
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Syndicate/Data/SyndicateUserAdminRights.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Shell/Announcements.h"
#include "game/Shell/GameContext.h"

namespace vantor::ui {

// The menu bar of the HQ, and the controls around a running operation: what is shown, what can be used, and what the buttons do.
class WindowUIContext : public GameContext {
 public:
  // The HQ's buttons.
  Property<bool> ShowButtonFriends{true}, ShowButtonLeaderboards{true}, ShowButtonAchievement{true}, ShowButtonAutoMission{true};
  Property<bool> ShowButtonOperationMap{true}, ShowButtonUnitsOverview{true}, ShowButtonShop{true};
  Property<bool> ShowButtonStreet{true}, ShowButtonStreetDestroy{true};
  Property<bool> ShowButtonChat, ShowButtonEventInfo, ShowButtonSyndicateAdmin, ShowButtonInviteToSyndicate;
  Property<bool> ShowSettings{true}, ShowPanelSettingsOpen, ShowChatView;
  Property<bool> MapButtonInteractable{true}, AutoMissionButtonInteractable{true}, StreetButtonInteractable{true};
  Property<bool> StreetDestroyButtonInteractable{true}, ShopButtonInteractable{true}, PlayerProfilButtonInteractable{true};
  Property<bool> ChatButtonInteractable{true}, FriendsButtonInteractable{true}, LeaderboardsButtonInteractable{true};
  Property<bool> AchievementsButtonInteractable{true}, UnitButtonInteractable{true}, ExpBoosterButtonInteractable{true};
  Property<bool> AddFriendsButtonInteractable{true}, InviteToSyndicateButtonInteractable{true};
  Property<bool> IsFriendAlreadyAdded, EnableSyndicateButton, IsOperationExisting, ShowAEClaimArrow;
  Property<bool> IsInStreetBuildMode, IsInStreetDestroyMode;
  Property<int> CollectibleAchievementCount, OpenFriendRequestsCount;

  // The operation's controls.
  Property<bool> ShowActionMenu{true}, ShowAlarmMenu{true}, ShowHQButton{true}, ShowFastAlarmButton{true};
  Property<bool> ShowAlarmFWButton{true}, ShowAlarmAMBButton{true}, ShowAlarmPOLButton{true}, ShowAlarmTHWButton{true};
  Property<bool> HQButtonInteractable{true}, FastAlarmButtonInteractable{true};
  Property<bool> AlarmFWButtonInteractable{true}, AlarmAMBButtonInteractable{true};
  Property<bool> AlarmPOLButtonInteractable{true}, AlarmTHWButtonInteractable{true};

  // In both.
  Property<bool> InventoryButtonInteractable{true};
  Property<bool> ShopCreditsButtonInteractable{true}, ShopEmeraldsButtonInteractable{true}, ShopREPsButtonInteractable{true};

  // The buttons that open windows ignore further presses for one second.
  void OpenWindow(const std::string& windowId) { Press(windowId); }  // for buttons that do nothing else
  void OpenAutoMissionButton();
  void OpenSeasonInfo();
  void OpenChat();  // toggles the chat
  void OpenHelp();
  void OpenInventory();
  void OpenPlayerProfile();  // the visited player's during a visit
  void OpenSettings();
  void OpenShop();
  void OpenUnits();
  void OpenStreet();  // toggles street building
  void OpenStreetDestroy();
  void TogglePanelSettings();

  // During a visit.
  void OnLeavePlayer();
  void OnUnfriend();
  void OnSendInvitation();
  void OnSendSyndicateInvitation();

  void LeaveStreetMode();
  void HidePanelSettings() { ShowPanelSettingsOpen = false; }
  void TemporalyBlockInput(float seconds);
  void LeaveMap();                                         // closes its ring menu, and gives up what is being placed
  static inline bool (*HasSeasonInfo)() = nullptr;         // set by the info screens
  bool ShowsSyndicate() const { return isShowSyndicate; }  // the friends' window opens with the syndicate
  void Update(float seconds) override;

  FIELDS(WindowUIContext, BASE(GameContext), ShowButtonFriends, ShowButtonLeaderboards, ShowButtonAchievement, ShowButtonAutoMission,
         ShowButtonOperationMap, ShowButtonUnitsOverview, ShowButtonShop, ShowButtonStreet, ShowButtonStreetDestroy, ShowButtonChat,
         ShowButtonEventInfo, ShowButtonSyndicateAdmin, ShowButtonInviteToSyndicate, ShowSettings, ShowPanelSettingsOpen, ShowChatView,
         MapButtonInteractable, AutoMissionButtonInteractable, StreetButtonInteractable, StreetDestroyButtonInteractable,
         ShopButtonInteractable, PlayerProfilButtonInteractable, ChatButtonInteractable, FriendsButtonInteractable,
         LeaderboardsButtonInteractable, AchievementsButtonInteractable, UnitButtonInteractable, ExpBoosterButtonInteractable,
         AddFriendsButtonInteractable, InviteToSyndicateButtonInteractable, IsFriendAlreadyAdded, EnableSyndicateButton,
         IsOperationExisting, ShowAEClaimArrow, IsInStreetBuildMode, IsInStreetDestroyMode, CollectibleAchievementCount,
         OpenFriendRequestsCount, ShowActionMenu, ShowAlarmMenu, ShowHQButton, ShowFastAlarmButton, ShowAlarmFWButton, ShowAlarmAMBButton,
         ShowAlarmPOLButton, ShowAlarmTHWButton, HQButtonInteractable, FastAlarmButtonInteractable, AlarmFWButtonInteractable,
         AlarmAMBButtonInteractable, AlarmPOLButtonInteractable, AlarmTHWButtonInteractable, InventoryButtonInteractable,
         ShopCreditsButtonInteractable, ShopEmeraldsButtonInteractable, ShopREPsButtonInteractable, OpenWindow, OpenAutoMissionButton,
         OpenSeasonInfo, OpenChat, OpenHelp, OpenInventory, OpenPlayerProfile, OpenSettings, OpenShop, OpenUnits, OpenStreet,
         OpenStreetDestroy, TogglePanelSettings, OnLeavePlayer, OnUnfriend, OnSendInvitation, OnSendSyndicateInvitation)

 protected:
  void SetEventListeners() override;

 private:
  // What is shown and usable.
  void OnFlag(const core::GameEvent& event);
  void UpdateHud();
  void ShowChat(bool show);
  void OnChatLinesCounted(int count) { hasChatLines = count > 0; }
  void OnSetHQUIActive(bool show) { showsHq = show; }
  void OnSetRTEUIActive(bool show);
  void OnShowFastAlarmButton(bool show) { tutorialShowsFastAlarmButton = show; }
  void OnHideActionMenu() { tutorialShowsActionMenu = false; }
  void OnShowActionMenu() { tutorialShowsActionMenu = true; }
  void OnHideUIOnSupervisorBig(bool hide);
  void StartStreetMode(const EventWith<>& start, const std::string& hint);
  void OnEventCountChanged(int count) { IsOperationExisting = count > 0; }
  void OnUpdateCollectibleAchievementCount(int count) { CollectibleAchievementCount = count; }
  void OnUpdateOpenFriendRequestsCount(int count) { OpenFriendRequestsCount = count; }

  // Visits and the syndicate.
  void ListenToVisits();
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& player);
  void OnUpdateSyndicateAdminRights(const Ptr<syndicate::SyndicateUserAdminRights>& rights);
  bool IsHost(const std::string& playerId) const;
  void OnFriendInvited(const std::string& playerId);
  void OnFriendRemoved(const std::string& playerId);
  void SetFriend(bool isFriend);
  void OnSetSyndicateMinHqLevel(int level) { syndicateMinHqLevel = level; }
  void OnSetSyndicateMaxMemberCount(int count) { syndicateMaxMemberCount = count; }
  void OnSelectedFriendListChanged(bool showsFriends) { isShowSyndicate = !showsFriends; }
  void OnOperationStarted() { isShowSyndicate = false; }
  void OnVisitedPlayerInviteConfirmed() { TellOfVisited("Syndicate.Invite"); }
  void TellOfVisited(const std::string& text);

  // Requests from other features to open windows. Those that come from a window are met at any time: the player may just have opened it.
  void ListenToWindowRequests();
  void OnOpenAutoMission(const core::GameEvent& event);
  void OnOpenOperationMap();
  void OnOpenSettings();
  void OnOpenSyndicatePage();
  void OnOpenInfoScreenNumber(int number) { Show("InfoScreen", number); }

  void BlockInput(bool block) { isShowingWindow = block; }
  bool TakesPress(float blockTime = 1);
  bool Press(const std::string& windowId) { return TakesPress() && Show(windowId); }
  bool Show(const std::string& windowId, const Value& data = {});  // in place of the HUD's own panels and modes
  void OpenAutoMissions();
  void ClosePanels();

  std::optional<Announcements::Silence> silence;  // while the player draws or removes streets
  bool isShowingWindow = false;                   // input is blocked for a moment
  bool isShowSyndicate = false;
  // What the HUD follows from; see UpdateHud.
  bool showsHq = true, showsOperation = true, tutorialShowsFastAlarmButton = true, tutorialShowsActionMenu = true;
  bool isSupervisorBig = false;  // and needs the room
  bool hasChatLines = false, isMissionListShrunk = false;
  int syndicateMinHqLevel = 3, syndicateMaxMemberCount = 12;
  int visitedPlayerId = 0, visitedPlayerHqLevel = 0;
  std::string visitedPlayerName;
};

}  // namespace vantor::ui
