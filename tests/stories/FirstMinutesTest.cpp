#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "tests/stories/HqFixture.h"

namespace vantor::test {

// A new player's first minutes before the first operation, using touches wherever possible.
struct FirstMinutesTest : HqFixture {
  static constexpr const char* Depot = "B_DEPOT_F_CAR_RW";

  static void Wait(const std::function<bool()>& condition) {
    GameDriver::Until(condition, 200);
    GameDriver::Settle();
  }
  static void TapDialog(const std::string& button) {
    Ui::Tap("Dialog/Frame/Content/" + button);
    GameDriver::Settle();
  }

  static void CollectTheFirstCredits() {
    PassTime(120);
    Wait([] { return Find(Depot)->HasReward.Get(); });
    Tap(*Find(Depot));
    Wait([] { return Credits() > 4000; });
  }

  static void BuildADepot() {
    Choose(Depot, 400, {165, 115}, GridRotation::East);
    TapRingMenu("Place");
    Wait([] { return Find(Depot)->GetConstructionId() > 0; });
    Tap(*Find(Depot));
    TapRingMenu("Finish");
    TapDialog("Buttons/Pay");
    Wait([] { return Find(Depot)->Level == 1; });
    EXPECT_TRUE(Find(Depot)->ConnectedToStreet);
  }

  static void UpgradeTheHeadquarters() {
    Earn(10000, 100);  // as an operation brings
    Send(player::PlayerAction::UpdateExperience);
    Wait([] { return Ui::IsShown("LevelUpInfo"); });
    Wait([] { return !Ui::IsShown("LevelUpInfo"); });
    const auto hq = Find("B_HQ");
    Tap(*hq);
    TapRingMenu("Upgrade");
    TapDialog("Confirm");
    Wait([&] { return hq->UpgradeTime > 0; });
    PassTime(45);
    Wait([&] { return hq->WasUpgraded.Get(); });
    Tap(*hq);
    EXPECT_TRUE(Ui::IsShown("HQLevelUpInfo"));
    Ui::Press("Escape");
    GameDriver::Settle();
  }

  static void MoveATree() {
    const auto tree = Choose("D_TREE_01", 100, {160, 110});
    GameDriver::Settle();
    TapRingMenu("Place");
    Wait([] { return Find("D_TREE_01")->GetConstructionId() > 0; });
    DragLong({160, 110}, {157, 112});
    TapRingMenu("Place");
    EXPECT_NE(Find("D_TREE_01")->Position.Get(), Vector2I(160, 110));
  }

  static void DrawAndRemoveAStreet() {
    const int streets = Count("D_STREET_01");
    Ui::Tap("HUD_HQ/Roads");
    DragLong({180, 122}, {174, 122});
    TapRingMenu("Place");
    Wait([=] { return Count("D_STREET_01") > streets; });
    Ui::Tap("HUD_HQ/Roads");  // the mode stays on for the next street
    GameDriver::Settle();
    Ui::Tap("HUD_HQ/RemoveRoads");
    DragLong({180, 122}, {176, 122});
    TapRingMenu("Remove");
    Wait([=] { return Count("D_STREET_01") == streets; });
  }

  static void ClearAnArea() {
    Tap(*Find("CA_01"));
    TapDialog("Buttons/Confirm");
    Wait([] { return Find("CA_01")->Demolish->Demolishing.Get(); });
    PassTime(125);
    Wait([] { return !Find("CA_01"); });
  }
};

TEST_F(FirstMinutesTest, ANewPlayerBuildsUpHisHeadquarters) {
  CollectTheFirstCredits();
  BuildADepot();
  UpgradeTheHeadquarters();
  DrawAndRemoveAStreet();
  MoveATree();
  ClearAnArea();

  // A returning player finds everything as it was.
  const auto possessions = ListPossessions();
  GameDriver::Kill();
  Enter();
  EXPECT_THAT(Differences(ListPossessions(), possessions), testing::IsEmpty());
}

}  // namespace vantor::test
