#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

class BombTest : public testing::Test {
 protected:
  void SetUp() override {
    GameDriver::StartOperation("136_E");
    bomb = As<Bomb>(OperationPlayer::Find("AircraftBomb_01"));
    bomb->ExplosionTime -= bomb->GetSecondsLeft() - 2;
  }
  bool ShowsCountdown() const { return bomb->GetObject().FindBelow("CountdownTimer")->IsActive(); }

  Ptr<Bomb> bomb;
};

TEST_F(BombTest, AnInvisibleOneCountsUnseenButNotWhileSwitchedOffAndLeavesACrater) {
  bomb->IsInvisibleBomb = true;
  GameDriver::Step(30);
  EXPECT_FALSE(bomb->NormalState->IsActive() || ShowsCountdown());
  bomb->SetActive(false);
  GameDriver::Step(90);
  EXPECT_NEAR(bomb->GetSecondsLeft(), 1, .1f);

  bomb->SetActive(true);
  GameDriver::Until([&] { return bomb->IsExploded(); }, 35);
  GameDriver::Step(30);
  EXPECT_TRUE(bomb->Get<ExplosionComponent>()->DestroyedState->IsActive());
}

TEST_F(BombTest, ADefusedOneStaysHarmless) {
  EXPECT_TRUE(ShowsCountdown());
  bomb->Defuse();
  GameDriver::Step(90);
  EXPECT_FALSE(bomb->IsExploded() || bomb->NormalState->IsActive() || ShowsCountdown());
  EXPECT_TRUE(bomb->DefusedState->IsActive());
  EXPECT_EQ(VantorEnviroment::Current().GetNumberOfBombs(), 0);
}

}  // namespace vantor::test
