#pragma once
#include "game/Core/Vectors.h"

namespace vantor::ui {

// What the player does on the menu bar, and what others want of it. Beside each value stands its data.
ENUM(MenuBarUIEvent, OpenAutoMissionsOverview, MapSignClicked, AutoMissionClose, InventoryButtonClicked, RescueTeamOverviewButtonClicked,
     SettingsButtonClicked,
     ChatButtonClicked,  // bool: the chat is open
     ShopButtonClicked, BuildingShopButtonClicked, RealTimeOperationShopButtonClicked, CreditsClicked, EmeraldsClicked, TYPClicked,
     REPClicked, FlagClicked, HideUI, ShowUI, HighlightShopButton, HighlightOperationButton, HighlightAutoMissionButton,
     ShrinkAutoMissionList,  // bool: the settings panel is open
     BlockShopButtons, OpenDailyScoreTable,
     OpenInfoScreenNumber,  // int: the screen's number
     CloseStreetMode, OpenSyndicatePage, ClosePlayerProfile, OpenSettings, OpenInventoryBooster, OpenShopBooster)

}  // namespace vantor::ui
