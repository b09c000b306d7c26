#include "game/Backend/IBackend.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using realtimeoperations::CommandType;
using realtimeoperations::OperationResult;
using realtimeoperations::SquadType;

// A new player and the two burning bins of 001_E, beside which gas bottles get hot.
class FirstOperationStoryTest : public Story {
 protected:
  static int BusyFireEngines() {
    const auto units = Root()->EntityManager->GetComponent<units::AvailableUnitsComponent>(player::PlayerEntity::Id);
    return units->GetBlockedUnits("F_CAR_RW");
  }

  static void OpenBriefing() {
    for (const int entity : Root()->EntityManager->EntitiesWithComponent<operations::OperationDataComponent>())
      if (Root()->EntityManager->GetComponent<operations::OperationDataComponent>(entity)->Data->ServerId == "001_E")
        Send(operations::RealTimeOperationEvent::OperationSelected, entity);
    GameDriver::Settle();
  }

  static void Begin() {
    OpenBriefing();
    GameDriver::Picture("briefing");
    Ui::Tap("Buttons/Start");
    const auto loading = shell::SceneManager::Instance->LoadingScreenManager->LoadingScreen;
    GameDriver::Until([&, last = 0.f]() mutable {
      EXPECT_GE(loading->LoadingProgress, last);
      last = loading->LoadingProgress;
      return Ui::IsShown("TapToStart");
    });
    GameDriver::Picture("briefing-loaded");
    GameDriver::BeginLoadedOperation();
  }

  static void PutOutTheContainers() {
    GameDriver::Picture("operation-begins");
    ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_RW"));
    const auto firefighter = OperationPlayer::WaitForIdle(SquadType::SQUAD_FIREFIGHTER);
    GameDriver::Picture("crew-arrived");
    OperationPlayer::Order(firefighter, CommandType::CMD_EQUIP_EXTINGUISHER);
    for (const char* name : {"Explosive_01", "Container_01", "Container_02"}) {
      const auto container = OperationPlayer::Find(name);
      GameDriver::Until([&] { return OperationPlayer::IsIdle(firefighter); });
      if (!container->IsBurning()) continue;  // he has gone on by himself
      OperationPlayer::Order(firefighter, CommandType::CMD_EXTINGUISH_EXT, container);
      GameDriver::Until([&] { return !container->IsBurning(); });
    }
  }
};

TEST_F(FirstOperationStoryTest, OneFireEngineWinsItTwice) {
  GetBackend()->Shop->BuyCurrency("VantorREP005", Emeralds(), {}, {});
  Earn(0);  // reads the balance from the server
  Begin();
  for (int round = 0; round < 2; ++round) {
    const int credits = Credits();
    ASSERT_NO_FATAL_FAILURE(PutOutTheContainers());
    GameDriver::ReachDebriefing();
    GameDriver::Picture("debriefing");
    Ui::Tap("Details");
    GameDriver::Picture("debriefing-details");
    EXPECT_EQ(Ui::Text("Total/Credits"), std::to_string(Debriefing().TotalRewardCredits));
    EXPECT_TRUE(Debriefing().Victorious);
    EXPECT_GT(Debriefing().TotalRewardCredits, 0);
    EXPECT_EQ(Debriefing().Units.GetCount(), 1);
    EXPECT_EQ(Debriefing().PlayerTotalCredits, credits - Debriefing().UnitCosts + Debriefing().TotalRewardCredits);
    EXPECT_GT(Credits(), credits);
    EXPECT_EQ(BusyFireEngines(), 0);
    EXPECT_FALSE(Ui::IsShown("Buttons/Replay")) << "a won event is not repeated for free";
    EXPECT_EQ(Ui::IsShown("Buttons/REPReplay"), round == 0);
    if (round > 0) break;
    Ui::Tap("Buttons/REPReplay");
    GameDriver::BeginLoadedOperation();
  }
  GameDriver::LeaveOperation();
}

TEST_F(FirstOperationStoryTest, GivingUpPaysNothingAndFreesTheUnits) {
  Begin();
  ASSERT_TRUE(OperationPlayer::PressFastAlarm());
  OperationPlayer::WaitForIdle(SquadType::SQUAD_FIREFIGHTER);
  EXPECT_GT(BusyFireEngines(), 0);

  Ui::Tap("ReturnToBase");
  GameDriver::Settle();
  const float time = Root()->RealTime->OperationTime;
  GameDriver::Step(30);
  EXPECT_EQ(Root()->RealTime->OperationTime, time) << "the question pauses the operation";
  Ui::Tap("Okay");
  GameDriver::ReachDebriefing();
  GameDriver::Picture("given-up");
  EXPECT_EQ(Debriefing().ScreenTypeId, Debriefing().Canceled);
  EXPECT_EQ(Debriefing().TotalRewardCredits, 0);

  Ui::Tap("Buttons/Replay");
  GameDriver::BeginLoadedOperation();
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS) << "the second try is free";
  GameDriver::LeaveOperation();
  EXPECT_EQ(BusyFireEngines(), 0);
}

TEST_F(FirstOperationStoryTest, KilledInTheMiddleNothingIsLostAndNoUnitBlocked) {
  Begin();
  ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_RW"));
  OperationPlayer::WaitForIdle(SquadType::SQUAD_FIREFIGHTER);
  Earn(0);  // reads the balance from the server
  GameDriver::Settle();
  const int credits = Credits();
  GameDriver::Kill();

  Enter();
  EXPECT_EQ(Credits(), credits);
  EXPECT_EQ(BusyFireEngines(), 0);
  Begin();
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST_F(FirstOperationStoryTest, AUnitThatWasNotPaidForCanBeCalledAgain) {
  Begin();
  auto& balance = Server().State.PlayerStatus;
  balance.Credits = balance.EMeralds = 0;
  Earn(0);
  Press("AlarmFW");
  for (int attempt = 0; attempt < 2; ++attempt) {
    Press("UnitCard/Call");
    EXPECT_EQ(Time::GetScale(), 0);
    Press("Buttons/Later");
    EXPECT_EQ(Time::GetScale(), 1);
  }
}

TEST_F(FirstOperationStoryTest, TheShopOpensInPlaceOfABriefing) {
  OpenBriefing();
  auto payment = New<currency::CheckBalanceData>();
  payment->REPCost = 1000;
  Send(currency::CurrencyAction::CheckBalance, payment);
  GameDriver::Settle();
  Press("Buttons/Shop");
  EXPECT_TRUE(GameDriver::IsOpen("Shop"));
  EXPECT_FALSE(Ui::IsShown("Briefing"));
}

TEST_F(FirstOperationStoryTest, AFalseAlarmCostsEmeraldsOnlyOnceItIsConfirmed) {
  const int emeralds = Emeralds();
  OpenBriefing();
  Ui::Tap("Buttons/FalseAlarm");
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_EQ(Emeralds(), emeralds);

  Ui::Tap("Buttons/FalseAlarm");
  GameDriver::Settle();
  Ui::Tap("Pay");
  GameDriver::Settle();
  EXPECT_LT(Emeralds(), emeralds);
  EXPECT_FALSE(Ui::IsShown("Briefing"));
}

TEST(RichPlayerTest, CanCallEveryVehicleType) {
  GameDriver::StartOperation("001_E");
  const auto& types = Story::Root()->RealTime->RescueTeamContext->windowContext->UnitItemsAll;
  EXPECT_EQ(std::ranges::count_if(types, [](const auto& type) { return type->CountAvailable >= 3; }), 15);
  Ui::Tap("AlarmFW");
  GameDriver::Settle();
  GameDriver::Picture("call-in");
}

}  // namespace vantor::test
