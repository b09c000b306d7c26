#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Friends/Contexts/FriendsListContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameRootContext.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/Story.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

struct FriendStoryTest : Story {
  void SetUp() override {
    Story::SetUp();
    Ui::Tap("Side/Friends");
    GameDriver::Until([] { return Ui::IsShown("FriendsView/List/Items/Row"); });
    GameDriver::Settle();
  }

  static Ptr<friends::FriendItemContext> FindFriend(const std::string& name) {
    for (const auto& entry : Root()->RescueBase->FriendsList->FriendItems)
      if (entry->Name.Get() == name) return entry;
    return nullptr;
  }

  static void OpenMenuOf(const std::string& name) {
    const int index = Root()->RescueBase->FriendsList->AllFriendItems.IndexOf(FindFriend(name));
    Ui::Tap(*Ui::FindAll("FriendsView/List/Items/Row").at(static_cast<size_t>(index)));
    GameDriver::Until([] { return Ui::IsShown("Entries/Visit"); });
    GameDriver::Settle();
  }
};

TEST_F(FriendStoryTest, AnAcceptedRequestBecomesAFriendAndTheBadgeFalls) {
  GameDriver::Picture("leagues-friends");
  EXPECT_EQ(GameDriver::Read("UI.OpenFriendRequestsCount"), Value(2));
  Ui::Tap(*Ui::FindAll("Request/Accept").front());
  GameDriver::Until([] { return bool(FindFriend("Claire Morel")); });
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("UI.OpenFriendRequestsCount"), Value(1));
}

TEST_F(FriendStoryTest, ConnectingFacebookInvitesTheFriendsThereAndKeepsThem) {
  Ui::Tap("Search/Connect");
  GameDriver::Until([] { return bool(FindFriend("Zofia Wrona")); });
  GameDriver::Settle();
  EXPECT_TRUE(FindFriend("Zofia Wrona")->Pending);

  OpenMenuOf("Jonas Feldkamp");
  GameDriver::Picture("leagues-menu");
  EXPECT_EQ(GameDriver::Read("CanBeUnfriended", "PlayerContextMenu"), Value(false));
}

TEST_F(FriendStoryTest, AVisitLeavesTheOwnHqUnchanged) {
  const auto countConstructions = [] {
    return Root()->EntityManager->EntitiesWithComponent<constructions::ConstructionComponent>().size();
  };
  const auto arrive = [](const char* hud) {
    GameDriver::Until([] { return Ui::IsShown("LoadingScreen"); });
    GameDriver::Until([=] { return Ui::IsShown(hud) && !Ui::IsShown("LoadingScreen"); });
    GameDriver::Settle();
  };
  const auto name = GameDriver::Read("Player.Name");
  const auto constructions = countConstructions();

  OpenMenuOf("Jonas Feldkamp");
  Ui::Tap("Entries/Visit");
  arrive("HUD_VisitingHQ/Home");
  GameDriver::Picture("leagues-visit");
  EXPECT_EQ(GameDriver::Read("Player.Name"), Value(std::string("Jonas Feldkamp")));
  EXPECT_NE(countConstructions(), constructions);

  Ui::Tap("HUD_VisitingHQ/Home");
  arrive("Side/Friends");
  GameDriver::Picture("leagues-home");
  EXPECT_EQ(GameDriver::Read("Player.Name"), name);
  EXPECT_EQ(countConstructions(), constructions);
}

// Only the offline server searches by name.
using OfflineFriendStory = FriendStoryTest;

TEST_F(OfflineFriendStory, AFoundPlayerIsInvited) {
  Ui::Type("Search/Field", "Pilar");
  Ui::Tap("Search/Find");
  GameDriver::Until([] { return Ui::IsShown("Found/Items/Row/Invite"); });
  Ui::Tap("Found/Items/Row/Invite");
  GameDriver::Settle();
  GameDriver::Picture("leagues-invite");
  Ui::Tap("Invitation/Dialog/Frame/Content/Send");
  GameDriver::Until([] { return bool(FindFriend("Pilar Soto")); });
}

}  // namespace vantor::test
