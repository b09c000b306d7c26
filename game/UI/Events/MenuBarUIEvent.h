#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::ui {

// The player's actions on the menu bar, and other features' requests to it.
ENUM(MenuBarUIEvent, OpenAutoMissionsOverview, MapSignClicked, AutoMissionClose, InventoryButtonClicked, RescueTeamOverviewButtonClicked,
     SettingsButtonClicked, ChatButtonClicked, ShopButtonClicked, BuildingShopButtonClicked, RealTimeOperationShopButtonClicked,
     CreditsClicked, EmeraldsClicked, TYPClicked, REPClicked, FlagClicked, HideUI, ShowUI, HighlightShopButton, HighlightOperationButton,
     HighlightAutoMissionButton, ShrinkAutoMissionList, BlockShopButtons, OpenDailyScoreTable, OpenInfoScreenNumber, CloseStreetMode,
     OpenSyndicatePage, ClosePlayerProfile, OpenSettings, OpenInventoryBooster, OpenShopBooster)

CARRIES(MenuBarUIEvent::ChatButtonClicked, bool)  // the chat is open
CARRIES(MenuBarUIEvent::HighlightShopButton, bool)
CARRIES(MenuBarUIEvent::HighlightOperationButton, bool)
CARRIES(MenuBarUIEvent::HighlightAutoMissionButton, bool)
CARRIES(MenuBarUIEvent::ShrinkAutoMissionList, bool)  // something else needs its room
CARRIES(MenuBarUIEvent::BlockShopButtons, bool)
CARRIES(MenuBarUIEvent::OpenInfoScreenNumber, int)  // the screen's number

}  // namespace vantor::ui
