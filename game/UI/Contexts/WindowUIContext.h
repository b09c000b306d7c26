#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::ui {

// The menu bar of the HQ, and the controls around a running operation: what is shown and what can be used.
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
  Property<int> CollectibleAchievementCount, OpenFriendRequestsCount, AutoMissionCount;

  // The operation's controls.
  Property<bool> ShowActionMenu{true}, ShowAlarmMenu{true}, ShowHQButton{true}, ShowFastAlarmButton{true};
  Property<bool> ShowAlarmFWButton{true}, ShowAlarmAMBButton{true}, ShowAlarmPOLButton{true}, ShowAlarmTHWButton{true};
  Property<bool> HQButtonInteractable{true}, FastAlarmButtonInteractable{true};
  Property<bool> AlarmFWButtonInteractable{true}, AlarmAMBButtonInteractable{true};
  Property<bool> AlarmPOLButtonInteractable{true}, AlarmTHWButtonInteractable{true};

  // In both.
  Property<bool> InventoryButtonInteractable{true};
  Property<bool> ShopCreditsButtonInteractable{true}, ShopEmeraldsButtonInteractable{true}, ShopREPsButtonInteractable{true};
  FIELDS(WindowUIContext, BASE(GameContext), ShowButtonFriends, ShowButtonLeaderboards, ShowButtonAchievement, ShowButtonAutoMission,
         ShowButtonOperationMap, ShowButtonUnitsOverview, ShowButtonShop, ShowButtonStreet, ShowButtonStreetDestroy, ShowButtonChat,
         ShowButtonEventInfo, ShowButtonSyndicateAdmin, ShowButtonInviteToSyndicate, ShowSettings, ShowPanelSettingsOpen, ShowChatView,
         MapButtonInteractable, AutoMissionButtonInteractable, StreetButtonInteractable, StreetDestroyButtonInteractable,
         ShopButtonInteractable, PlayerProfilButtonInteractable, ChatButtonInteractable, FriendsButtonInteractable,
         LeaderboardsButtonInteractable, AchievementsButtonInteractable, UnitButtonInteractable, ExpBoosterButtonInteractable,
         AddFriendsButtonInteractable, InviteToSyndicateButtonInteractable, IsFriendAlreadyAdded, EnableSyndicateButton,
         IsOperationExisting, ShowAEClaimArrow, IsInStreetBuildMode, IsInStreetDestroyMode, CollectibleAchievementCount,
         OpenFriendRequestsCount, AutoMissionCount, ShowActionMenu, ShowAlarmMenu, ShowHQButton, ShowFastAlarmButton, ShowAlarmFWButton,
         ShowAlarmAMBButton, ShowAlarmPOLButton, ShowAlarmTHWButton, HQButtonInteractable, FastAlarmButtonInteractable,
         AlarmFWButtonInteractable, AlarmAMBButtonInteractable, AlarmPOLButtonInteractable, AlarmTHWButtonInteractable,
         InventoryButtonInteractable, ShopCreditsButtonInteractable, ShopEmeraldsButtonInteractable, ShopREPsButtonInteractable)
};

}  // namespace vantor::ui
