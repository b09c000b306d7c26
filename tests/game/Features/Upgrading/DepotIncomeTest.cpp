#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

// A player who has just ordered a police depot.
struct DepotIncomeTest : PlacingFixture {
  static constexpr const char* typeId = "B_DEPOT_P_CAR_SW";
  static constexpr int longEnoughToFill = 48 * 3600;

  void SetUp() override {
    Enter();
    Choose(typeId, 0, {165, 115}, GridRotation::East);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Until([] { return Find(typeId)->BuildTime > 0; });
  }

  static Ptr<ConstructionContext> FinishAndFill(int level) {
    const auto depot = Find(typeId);
    PassTime(longEnoughToFill);
    GameDriver::Until([&] { return depot->Level == level; });
    PassTime(longEnoughToFill);
    GameDriver::Until([&] { return depot->HasReward && !depot->ShowRewards && depot->CreditsRewardPercent >= 1; });
    return depot;
  }

  static int GetCapacity(int level) { return GetBackend()->ConstructionTypes->GetConstructionType(typeId)->GetCreditsBuffer(level - 1); }

  // The story fails if the server pays another amount than the one shown.
  static int Collect(ConstructionContext& depot) {
    const int before = Credits();
    depot.OnCollectRewards();
    GameDriver::Step();
    GameDriver::Until([&] { return !depot.ShowRewards; });
    return Credits() - before;
  }
};

TEST_F(DepotIncomeTest, FollowsTheLevelAlsoAfterARestartDuringTheBuild) {
  GameDriver::Kill();
  Enter();
  const auto depot = FinishAndFill(1);
  EXPECT_EQ(Collect(*depot), GetCapacity(1));

  Earn(3000, 1000);
  Upgrade(*Find("B_HQ"));
  PassTime(longEnoughToFill);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2; });
  Upgrade(*depot);
  EXPECT_EQ(Collect(*FinishAndFill(2)), GetCapacity(2));
  EXPECT_GT(GetCapacity(2), GetCapacity(1));
}

TEST_F(DepotIncomeTest, StaysInTheDepotWhileTheHqCanHoldNoMore) {
  const auto depot = FinishAndFill(1);
  Earn(GetBackend()->HqLevel->GetTotalMaxCredits() - Credits());
  GameDriver::Until([&] { return depot->IsCreditsRewardRed.Get(); });
  EXPECT_EQ(Collect(*depot), 0);
  EXPECT_EQ(depot->CreditsReward, GetCapacity(1));
}

TEST_F(DepotIncomeTest, KeepsTheBonusOfABoosterThatEndsBeforeTheServerAnswers) {
  const auto depot = FinishAndFill(1);
  const auto end = ServerTime::UnixTimestamp() + 1;
  player::GetPlayerComponent<player::ExperienceBoostComponent>()->DisabledUnixTimestamp = end;
  player::GetPlayerComponent<player::ExperienceBoostComponent>()->Factor = 1.5f;
  Server().State.PlayerStatus.Booster.DisabledTimestamp = end;
  Server().State.PlayerStatus.Booster.BoosterFactor = 1.5f;
  const int before = Credits();
  depot->OnCollectRewards();
  GameDriver::Step();
  Time::SetUtc(Time::UtcMilliseconds() + 2000);
  GameDriver::Settle();
  EXPECT_EQ(Credits() - before, GetCapacity(1) * 3 / 2);
}

}  // namespace vantor::test
