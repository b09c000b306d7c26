#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct RewardStoryTest : PlacingFixture {
  static void Press(std::string_view button) {
    GameDriver::Settle();
    Ui::Tap(button);
    GameDriver::Settle();
    GameDriver::Step(10);
  }
};

TEST_F(RewardStoryTest, AReachedLevelIsClaimedOnce) {
  Earn(0, 600);
  GameDriver::Restart();
  GameDriver::ReachHq();
  const int emeralds = Emeralds(), waiting = GameDriver::Read("UI.CollectibleAchievementCount").As<int>();
  Press("Side/Achievements");
  GameDriver::Picture("Achievements");
  Ui::Tap(*Ui::FindAll("Next/Claim").at(0));
  GameDriver::Step(20);
  EXPECT_GT(Emeralds(), emeralds);
  EXPECT_EQ(GameDriver::Read("UI.CollectibleAchievementCount"), Value(waiting - 1));
}

TEST_F(RewardStoryTest, ACratePaysOnce) {
  ASSERT_TRUE(Root()->SupplyCrate->Available);
  Send(supplycrate::SupplyCrateEvent::FreeSpawnPositionFound, Vector2I(173, 115));
  const int credits = Credits();
  GameDriver::TapGround(constructions::GridWorldConverter().ToWorldPosition(Root()->SupplyCrate->Position.Get()) + glm::vec3(0, 1, 0));
  GameDriver::Until([] { return Ui::IsShown("SupplyCrate/Dialog"); }, 90);
  if (Ui::IsShown("Locked/Unlock")) {
    Press("Locked/Unlock");
    Press("Buttons/Pay");
  }
  GameDriver::Until([] { return Ui::IsShown("Open/Collect"); }, 90);
  const int amount = GameDriver::Read("Amount", "SupplyCrate").As<int>();
  Press("Open/Collect");
  Send(supplycrate::SupplyCrateEvent::Collect);
  GameDriver::Until([] { return !Root()->SupplyCrate->Available; }, 90);
  EXPECT_EQ(Credits(), credits + amount);
}

}  // namespace vantor::test
