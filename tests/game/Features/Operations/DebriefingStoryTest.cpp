#include "game/Backend/IBackend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// What the debriefing adds up is what the HQ shows afterwards.
class DebriefingStoryTest : public Story {
 protected:
  static constexpr int limit = 2'000'000;

  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }

  static void StartWith(int credits) {
    auto& player = Server().State.PlayerStatus;
    player.Credits = credits;
    player.Experience = GetBackend()->PlayerStatus->GetExperienceRequiredForLevelUpAt(player.Level) - 1;
    Send(player::PlayerAction::UpdateCreditsAndExperience, New<currency::UpdateBalanceData>());
    GameDriver::StartOperation("145_E", 3);
  }
  static void Win() {
    realtimeoperations::GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
    GameDriver::ReachDebriefing();
  }
  static void ExpectTheSameAtTheHq() {
    const int credits = Debriefing().PlayerTotalCredits, emeralds = Debriefing().PlayerTotalEMeralds;
    const int experience = Debriefing().PlayerTotalExperience;
    GameDriver::LeaveOperation();
    EXPECT_EQ(Credits(), credits);
    EXPECT_EQ(Emeralds(), emeralds);
    EXPECT_EQ(GameDriver::Read("Player.CurrentExperience").As<int>(), experience);
  }
};

TEST_F(DebriefingStoryTest, NamesTheCreditsForWhichTheHqHasNoRoom) {
  constexpr int room = 300;
  StartWith(limit - room);
  Win();
  GameDriver::Picture("pay-above-the-limit");
  Ui::Tap("Details");
  GameDriver::Picture("pay-above-the-limit-details");
  EXPECT_TRUE(Ui::IsShown("PayDetails/Lost"));
  EXPECT_EQ(Debriefing().LostCredits, Debriefing().TotalRewardCredits - room);
  ExpectTheSameAtTheHq();
}

TEST_F(DebriefingStoryTest, KnowsThePriceOfAUnitCalledJustBeforeTheWin) {
  StartWith(100'000);
  if (GameServer::Current) GameServer::Current->FramesToAnswer = 20;
  Events()->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  GameDriver::Step();
  ASSERT_TRUE(OperationPlayer::CallIn("R_CAR_NA"));
  GameDriver::Step(20);
  Win();
  ExpectTheSameAtTheHq();
}

TEST_F(DebriefingStoryTest, KnowsWhatEmeraldsPaidFor) {
  StartWith(10);
  const int emeralds = Emeralds();
  Ui::Tap("FastAlarm");
  GameDriver::Until([] { return Ui::IsShown("InsufficientCredits"); });
  GameDriver::Settle();
  GameDriver::Picture("pay-with-emeralds");
  Ui::Tap("Pay");
  GameDriver::Until([] { return !realtimeoperations::GameSession::Instance().Operation->CalledUnits.empty(); });
  Win();
  EXPECT_LT(Debriefing().PlayerTotalEMeralds, emeralds);
  GameDriver::Picture("paid-with-emeralds");
  ExpectTheSameAtTheHq();
}

TEST_F(DebriefingStoryTest, ListsNoBonusAndNoUnitsThatTheOperationDoesNotHave) {
  StartWith(0);
  auto& operation = *realtimeoperations::GameSession::Instance().Operation;
  operation.OperationData->RepeatBonusLimit = 0;
  using enum realtimeoperations::WayPointCategories;
  ASSERT_TRUE(operation.SpawnUnit("F_CAR_RW", realtimeoperations::OperationBase::Places{MAP_ENTRY, HOME_POSITION, MAP_EXIT}));
  Win();
  const auto& pay = Debriefing();
  EXPECT_FALSE(pay.HasRepeatBonus);
  EXPECT_EQ(pay.RewardCredits + pay.BonusTimeCredit + pay.LeagueRewardCoin + std::max(pay.BoosterCredit.Get(), 0), pay.TotalRewardCredits);
  EXPECT_EQ(pay.UnitCosts, 0);
  EXPECT_TRUE(pay.Units.IsEmpty());
}

}  // namespace vantor::test
