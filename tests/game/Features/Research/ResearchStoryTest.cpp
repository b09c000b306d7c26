#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Research/Contexts/ResearchContexts.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct ResearchStoryTest : PlacingFixture {
  // One of the depots makes room for the research building.
  void SetUp() override {
    GameDriver::StoreRichPlayer();
    const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
    for (auto& [id, construction] : server->State.Constructions.Constructions)
      if (construction.TypeId == "B_DEPOT_T_CAR_AW") construction.TypeId = "B_DEV";
    server->Save();
    Enter();
  }
  static void OpenResearch() {
    Select("B_DEV");
    TapRingMenu("Research");
  }
  static void Press(std::string_view button) {
    Ui::Tap(button);
    GameDriver::Settle();
    GameDriver::Step(10);
  }
  static Ptr<research::ResearchUpgradeContext> Selected() { return Find("B_DEV")->Research->SelectedUpgrade; }
};

TEST_F(ResearchStoryTest, AResearchGoesOnOverARestartAndASecondAsksToFinishIt) {
  OpenResearch();
  GameDriver::Picture("Research");
  const int credits = Credits(), price = Selected()->NextLevel->Cost, level = Selected()->Level;
  Selected()->OnUpgrade();
  GameDriver::Step();
  Selected()->OnUpgrade();
  GameDriver::Step(10);
  GameDriver::Kill();
  Enter();
  EXPECT_EQ(Credits(), credits - price);

  OpenResearch();
  const auto first = Selected();
  EXPECT_GT(first->RemainingUpgradeDuration, 0);
  Press("Tabs/Medical");
  Press("Idle/Start");
  Press("Buttons/Pay");
  EXPECT_EQ(first->Level, level + 1);
  GameDriver::Until([] { return Selected()->RemainingUpgradeDuration > 0; }, 200);
}

}  // namespace vantor::test
