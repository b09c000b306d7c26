#include "tests/Support/GameDriver.h"

namespace vantor::player {

using test::GameDriver;

TEST(PlayerStoryTest, ANewPlayerFindsTheFirstMoneyInTheHq) {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Step(5);
  EXPECT_EQ(GameDriver::Read("Player.Level"), Value(1));
  EXPECT_EQ(GameDriver::Read("RescueBase.Region.Credits"), Value(4000));
  EXPECT_EQ(GameDriver::Read("RescueBase.Region.Name"), Value("Region.Default.Name"));
}

}  // namespace vantor::player
