#pragma once
#include "game/Features/Achievements/Contexts/AchievementsContext.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/Chat/Contexts/MainChatLogContext.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/Hints/Contexts/HintContext.h"
#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Options/Contexts/GameOptionsRootContext.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"
#include "game/Features/RescueBase/Contexts/ServerDisplayContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/SocialNetwork/Contexts/SocialNetworkContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateMainContext.h"
#include "game/Features/Syndicate/Contexts/SyndicateUserAdminContext.h"
#include "game/Input/BlockContext.h"
#include "game/UI/Contexts/WindowUIContext.h"

namespace vantor::shell {
class Window;
}

namespace vantor::rescuebase {

// The screen of the HQ: opens the windows around the map, and holds their models. Those that it is given belong to the root.
class RescueBaseContext : public GameContext {
 public:
  static constexpr const char* AutoMissionListId = "AutoMissionList";
  static constexpr const char* HudBlockId = "HUD_Blocked";
  static constexpr const char* HudHintArrowId = "HUD_HintArrow";
  static constexpr const char* HudHQId = "HUD_HQ";
  static constexpr const char* HudVisitingHQId = "HUD_VisitingHQ";
  static constexpr const char* HUDSupervisorId = "HUD_Supervisor";

  explicit RescueBaseContext(Ptr<ui::WindowUIContext> ui = New<ui::WindowUIContext>(),
                             Ptr<constructions::MapContext> map = New<constructions::MapContext>(),
                             Ptr<hints::HintContext> hint = New<hints::HintContext>(),
                             Ptr<input::BlockContext> block = New<input::BlockContext>(),
                             Ptr<supervisors::SupervisorsContext> supervisors = New<supervisors::SupervisorsContext>(),
                             Ptr<hintarrow::HintArrowContext> hintArrow = New<hintarrow::HintArrowContext>(),
                             Ptr<player::PlayerStatusContext> player = New<player::PlayerStatusContext>())
      : UI(std::move(ui)),
        Hint(std::move(hint)),
        Block(std::move(block)),
        Supervisors(std::move(supervisors)),
        HintArrow(std::move(hintArrow)),
        Player(std::move(player)),
        AutoMissions(New<automissions::AutoMissionsContext>(HintArrow)),
        ContextMenu(New<rescuebase::ContextMenuContext>(std::move(map))) {
    Shop->HintArrowContext = HintArrow;
    SubContexts = {Region,    AutoMissions,       Shop, ContextMenu,   Options,     RealTimeOperations, Achievements, FriendsList,
                   Syndicate, SyndicateUserAdmin, Chat, SocialNetwork, Leaderboard, ServerDisplay};
  }

  Ptr<ui::WindowUIContext> UI;
  Ptr<hints::HintContext> Hint;
  Ptr<input::BlockContext> Block;
  Ptr<supervisors::SupervisorsContext> Supervisors;
  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<player::PlayerStatusContext> Player;

  Ptr<automissions::AutoMissionsContext> AutoMissions;
  Ptr<rescuebase::ContextMenuContext> ContextMenu;
  Ptr<player::RegionStatusContext> Region = New<player::RegionStatusContext>();
  Ptr<shop::ShopContext> Shop = New<shop::ShopContext>();
  Ptr<options::GameOptionsRootContext> Options = New<options::GameOptionsRootContext>();
  Ptr<operations::RealTimeOperationsContext> RealTimeOperations = New<operations::RealTimeOperationsContext>();
  Ptr<achievements::AchievementsContext> Achievements = New<achievements::AchievementsContext>();
  Ptr<friends::FriendsListContext> FriendsList = New<friends::FriendsListContext>();
  Ptr<syndicate::SyndicateMainContext> Syndicate = New<syndicate::SyndicateMainContext>();
  Ptr<syndicate::SyndicateUserAdminContext> SyndicateUserAdmin = New<syndicate::SyndicateUserAdminContext>();
  Ptr<chat::MainChatLogContext> Chat = New<chat::MainChatLogContext>();
  Ptr<socialnetwork::SocialNetworkContext> SocialNetwork = New<socialnetwork::SocialNetworkContext>();
  Ptr<leaderboards::LeaderboardContext> Leaderboard = New<leaderboards::LeaderboardContext>();
  Ptr<ServerDisplayContext> ServerDisplay = New<ServerDisplayContext>();

  Property<bool> BaseUIWithoutHintActive;
  Property<bool> ShopHighlightButton, OperationHighlightButton, AutoMissionHighlightButton;
  bool IsVistingMode = false;  // another player's HQ is shown

  void LoadUI();
  void UnloadUI();
  void OpenBoosterCategory();
  void DeInit() override;
  FIELDS(RescueBaseContext, BASE(GameContext), UI, Hint, Block, Supervisors, HintArrow, Player, AutoMissions, ContextMenu, Region, Shop,
         Options, RealTimeOperations, Achievements, FriendsList, Syndicate, SyndicateUserAdmin, Chat, SocialNetwork, Leaderboard,
         ServerDisplay, BaseUIWithoutHintActive, ShopHighlightButton, OperationHighlightButton, AutoMissionHighlightButton,
         OpenBoosterCategory)

 protected:
  void SetEventListeners() override;

 private:
  void OnWindowOpened(const Ptr<shell::Window>& window);
  void OnHighlightShopButton(bool highlight) { ShopHighlightButton = highlight; }
  void OnHighlightOperationButton(bool highlight) { OperationHighlightButton = highlight; }
  void OnHighlightAutoMissionButton(bool highlight) { AutoMissionHighlightButton = highlight; }
  void OnVisitPlayer();
  void OnLeavePlayer();

  std::vector<Ptr<shell::Window>> ingameUIWindows;  // opened by the last LoadUI
  bool initialized = false;                         // the loading was told that the screen is there
};

}  // namespace vantor::rescuebase
