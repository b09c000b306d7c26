#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::shell {
class Window;
}

namespace vantor::achievements {
class AchievementsContext;
}
namespace vantor::automissions {
class AutoMissionsContext;
}
namespace vantor::chat {
class MainChatLogContext;
}
namespace vantor::constructions {
class MapContext;
}
namespace vantor::friends {
class FriendsListContext;
}
namespace vantor::hintarrow {
class HintArrowContext;
}
namespace vantor::hints {
class HintContext;
}
namespace vantor::input {
class BlockContext;
}
namespace vantor::leaderboards {
class LeaderboardContext;
}
namespace vantor::operations {
class RealTimeOperationsContext;
}
namespace vantor::options {
class GameOptionsRootContext;
}
namespace vantor::player {
class PlayerStatusContext;
class RegionStatusContext;
}  // namespace vantor::player
namespace vantor::shop {
class ShopContext;
}
namespace vantor::socialnetwork {
class SocialNetworkContext;
}
namespace vantor::supervisors {
class SupervisorsContext;
}
namespace vantor::syndicate {
class SyndicateMainContext;
class SyndicateUserAdminContext;
}  // namespace vantor::syndicate
namespace vantor::ui {
class WindowUIContext;
}

namespace vantor::rescuebase {

class ContextMenuContext;
class ServerDisplayContext;

// The screen of the HQ: opens the windows around the map, and holds their models. The models passed in belong to the root context.
class RescueBaseContext : public GameContext {
 public:
  static constexpr const char* AutoMissionListId = "AutoMissionList";
  static constexpr const char* HudBlockId = "HUD_Blocked";
  static constexpr const char* HudHintArrowId = "HUD_HintArrow";
  static constexpr const char* HudHQId = "HUD_HQ";
  static constexpr const char* HudVisitingHQId = "HUD_VisitingHQ";
  static constexpr const char* HUDSupervisorId = "HUD_Supervisor";

  RescueBaseContext();  // with models of its own, for checking screens
  RescueBaseContext(Ptr<ui::WindowUIContext> ui, Ptr<constructions::MapContext> map, Ptr<hints::HintContext> hint,
                    Ptr<input::BlockContext> block, Ptr<supervisors::SupervisorsContext> supervisors,
                    Ptr<hintarrow::HintArrowContext> hintArrow, Ptr<player::PlayerStatusContext> player);
  ~RescueBaseContext() override;

  Ptr<ui::WindowUIContext> UI;
  Ptr<hints::HintContext> Hint;
  Ptr<input::BlockContext> Block;
  Ptr<supervisors::SupervisorsContext> Supervisors;
  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<player::PlayerStatusContext> Player;

  Ptr<automissions::AutoMissionsContext> AutoMissions;
  Ptr<rescuebase::ContextMenuContext> ContextMenu;
  Ptr<player::RegionStatusContext> Region;
  Ptr<shop::ShopContext> Shop;
  Ptr<options::GameOptionsRootContext> Options;
  Ptr<operations::RealTimeOperationsContext> RealTimeOperations;
  Ptr<achievements::AchievementsContext> Achievements;
  Ptr<friends::FriendsListContext> FriendsList;
  Ptr<syndicate::SyndicateMainContext> Syndicate;
  Ptr<syndicate::SyndicateUserAdminContext> SyndicateUserAdmin;
  Ptr<chat::MainChatLogContext> Chat;
  Ptr<socialnetwork::SocialNetworkContext> SocialNetwork;
  Ptr<leaderboards::LeaderboardContext> Leaderboard;
  Ptr<ServerDisplayContext> ServerDisplay;

  Property<bool> BaseUIWithoutHintActive;
  Property<bool> ShopHighlightButton, OperationHighlightButton, AutoMissionHighlightButton;
  bool IsVistingMode = false;  // another player's HQ is shown

  void LoadUI();
  void UnloadUI();
  void OpenBoosterCategory();
  void DeInit() override;
  FIELDS_IN_SOURCE(RescueBaseContext)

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
  bool initialized = false;                         // RescueBaseUILoaded was sent
};

}  // namespace vantor::rescuebase
