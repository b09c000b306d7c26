#pragma once
#include "game/Features/Hud/HudContext.h"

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
class RegionStatusContext;
}
namespace vantor::shop {
class ShopContext;
}
namespace vantor::socialnetwork {
class SocialNetworkContext;
}
namespace vantor::syndicate {
class SyndicateMainContext;
class SyndicateUserAdminContext;
}  // namespace vantor::syndicate

namespace vantor::rescuebase {

class ContextMenuContext;
class ServerDisplayContext;

// The screen of the HQ: opens the windows around the map, and holds their models.
class RescueBaseContext : public hud::HudContext {
 public:
  static constexpr const char* AutoMissionListId = "AutoMissionList";
  static constexpr const char* HudHQId = "HUD_HQ";
  static constexpr const char* HudVisitingHQId = "HUD_VisitingHQ";

  RescueBaseContext();  // creates its own shared contexts, so that scene files can be checked against it
  RescueBaseContext(const HudContext* root, Ptr<constructions::MapContext> map);
  ~RescueBaseContext() override;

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
  void OnVisitingPlayer();
  void OnLeavingPlayer();

  std::vector<Ptr<shell::Window>> ingameUIWindows;  // opened by the last LoadUI
  bool initialized = false;                         // RescueBaseUILoaded was sent
};

}  // namespace vantor::rescuebase
