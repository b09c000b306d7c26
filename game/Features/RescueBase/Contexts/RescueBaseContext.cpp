#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"

#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/Chat/Contexts/MainChatLogContext.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Options/Contexts/GameOptionsRootContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"
#include "game/Features/RescueBase/Contexts/ServerDisplayContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/SocialNetwork/Contexts/SocialNetworkContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUserAdminContext.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Input/BlockContext.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::rescuebase {

using positioning::PositioningEvent;
using shell::LoadingEvent;
using shell::WindowManager;
using ui::MenuBarUIEvent;

FIELDS_OF(RescueBaseContext, BASE(hud::HudContext), AutoMissions, ContextMenu, Region, Shop, Options, RealTimeOperations, Achievements,
          FriendsList, Syndicate, SyndicateUserAdmin, Chat, SocialNetwork, Leaderboard, ServerDisplay, BaseUIWithoutHintActive,
          ShopHighlightButton, OperationHighlightButton, AutoMissionHighlightButton, OpenBoosterCategory)

RescueBaseContext::RescueBaseContext() : RescueBaseContext(New<HudContext>().Get(), New<constructions::MapContext>()) {}

RescueBaseContext::RescueBaseContext(const HudContext* root, Ptr<constructions::MapContext> map)
    : HudContext(root),
      AutoMissions(New<automissions::AutoMissionsContext>(HintArrow, Block, UI)),
      ContextMenu(New<rescuebase::ContextMenuContext>(std::move(map))),
      Region(New<player::RegionStatusContext>()),
      Shop(New<shop::ShopContext>()),
      Options(New<options::GameOptionsRootContext>()),
      RealTimeOperations(New<operations::RealTimeOperationsContext>()),
      Achievements(New<achievements::AchievementsContext>()),
      FriendsList(New<friends::FriendsListContext>()),
      Syndicate(New<syndicate::SyndicateMainContext>()),
      SyndicateUserAdmin(New<syndicate::SyndicateUserAdminContext>()),
      Chat(New<chat::MainChatLogContext>()),
      SocialNetwork(New<socialnetwork::SocialNetworkContext>()),
      Leaderboard(New<leaderboards::LeaderboardContext>()),
      ServerDisplay(New<ServerDisplayContext>()) {
  Shop->HintArrowContext = HintArrow;
  SubContexts = {Region,    AutoMissions,       Shop, ContextMenu,   Options,     RealTimeOperations, Achievements, FriendsList,
                 Syndicate, SyndicateUserAdmin, Chat, SocialNetwork, Leaderboard, ServerDisplay};
}

RescueBaseContext::~RescueBaseContext() = default;

void RescueBaseContext::SetEventListeners() {
  Listen(LoadingEvent::SystemsInitialized, &RescueBaseContext::LoadUI);
  Listen(PositioningEvent::PositioningStarted, &RescueBaseContext::UnloadUI);
  Listen(PositioningEvent::PositioningEnded, &RescueBaseContext::LoadUI);
  Listen(MenuBarUIEvent::HideUI, &RescueBaseContext::UnloadUI);
  Listen(MenuBarUIEvent::ShowUI, &RescueBaseContext::LoadUI);
  Listen(MenuBarUIEvent::HighlightShopButton, &RescueBaseContext::OnHighlightShopButton);
  Listen(MenuBarUIEvent::HighlightOperationButton, &RescueBaseContext::OnHighlightOperationButton);
  Listen(MenuBarUIEvent::HighlightAutoMissionButton, &RescueBaseContext::OnHighlightAutoMissionButton);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &RescueBaseContext::OnVisitingPlayer);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &RescueBaseContext::OnLeavingPlayer);
  WindowManager::Instance->WindowOpened.Add(this, &RescueBaseContext::OnWindowOpened);
}

void RescueBaseContext::DeInit() {
  GameContext::DeInit();
  ingameUIWindows.clear();
  if (WindowManager::Instance) WindowManager::Instance->WindowOpened.RemoveAll(this);
  initialized = false;
}

void RescueBaseContext::LoadUI() {
  if (positioning::Placing::IsOn()) return;  // the window that led there has closed
  ingameUIWindows.clear();
  const auto open = [&](const char* windowId, const Ptr<Context>& context) {
    ingameUIWindows.push_back(WindowManager::Instance->OpenWindow(windowId, context));
  };
  if (IsVistingMode) {
    open(HudVisitingHQId, this);
  } else {
    for (const auto* windowId : {HudHQId, HudBlockId, HudHintArrowId, HUDSupervisorId}) open(windowId, this);
    open(AutoMissionListId, AutoMissions);
  }
  BaseUIWithoutHintActive = true;
}

void RescueBaseContext::UnloadUI() {
  for (const auto& window : ingameUIWindows) {
    const auto& id = window->WindowId;
    const bool stays = id == HudBlockId || id == HudHintArrowId || id == HUDSupervisorId;
    if (window->Loaded && !stays) WindowManager::Instance->CloseWindow(window);
  }
  BaseUIWithoutHintActive = false;
}

void RescueBaseContext::OnWindowOpened(const Ptr<shell::Window>& window) {
  if (initialized || window->WindowId != AutoMissionListId) return;
  initialized = true;
  EventManager->QueueEvent(LoadingEvent::RescueBaseUILoaded);
}

void RescueBaseContext::OnVisitingPlayer() {
  IsVistingMode = true;
  UnloadUI();
  LoadUI();
}

void RescueBaseContext::OnLeavingPlayer() {
  IsVistingMode = false;
  UnloadUI();
  LoadUI();
}

void RescueBaseContext::OpenBoosterCategory() {
  EventManager->QueueEvent(Shop->InventoryHasBooster ? EventWith<>(MenuBarUIEvent::OpenInventoryBooster) : MenuBarUIEvent::OpenShopBooster);
  UI->LeaveStreetMode();
  UI->HidePanelSettings();
}

}  // namespace vantor::rescuebase
