#include "game/Backend/Mock/MockServer.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Research/Dummy/DummyResearchWindowContext.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct ResearchStoryTest : PlacingFixture {
  void SetUp() override {}

  // One of the depots makes room for the research building.
  static void EnterWith(const std::map<std::string, int>& vehicleLevels = {}, int buildingLevel = 1) {
    GameDriver::StoreRichPlayer();
    const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
    for (auto& [id, construction] : server->State.Constructions.Constructions) {
      if (construction.TypeId != "B_DEPOT_T_CAR_AW") continue;
      construction.TypeId = "B_DEV";
      construction.Level = buildingLevel;
    }
    for (const auto& [vehicle, level] : vehicleLevels) server->State.Research[vehicle].Level = level;
    server->State.PlayerStatus.TYP = server->State.PlayerStatus.REP = 500;
    server->State.PlayerStatus.Credits = 1'000'000;
    server->State.PlayerStatus.EMeralds = 5000;
    server->Save();
    Enter();
    OpenResearch();
  }

  static void OpenResearch() {
    Select("B_DEV");
    TapRingMenu("Research");
  }

  static research::ResearchContext& Research() { return *Find("B_DEV")->Research.Get(); }
  static Ptr<research::ResearchUpgradeContext> Selected() { return Research().SelectedUpgrade; }

  static std::vector<std::string> Listed() {
    std::vector<std::string> typeIds;
    for (const auto& upgrade : Research().FilteredUpgrades) typeIds.push_back(upgrade->TypeId);
    return typeIds;
  }
};

TEST_F(ResearchStoryTest, AResearchIsPaidOnceGoesOnOverARestartAndMakesTheVehicleFaster) {
  EnterWith();
  GameDriver::Picture("research");
  ASSERT_EQ(Selected()->TypeId.Get(), "F_CAR_RW");
  const int credits = Credits();
  const auto start = Ui::Find("Idle/Start")->GetScreenCentre();
  Ui::Tap(start);
  Ui::Tap(start);
  GameDriver::Settle();
  EXPECT_EQ(Research().Credits, credits - 300);
  EXPECT_NEAR(Selected()->RemainingUpgradeDuration, 20, 1);

  GameDriver::Kill();
  Enter();
  EXPECT_EQ(Credits(), credits - 300);
  EXPECT_FALSE(Find("B_DEV")->IsUpgradable());
  OpenResearch();
  GameDriver::Picture("research-running");
  EXPECT_EQ(Research().RunningUpgrade.Get(), Selected());
  EXPECT_EQ(Selected()->Level, 1);

  PassTime(20);
  GameDriver::Until([] { return Selected()->Level == 2; }, 200);
  EXPECT_FALSE(Research().RunningUpgrade.Get());
  EXPECT_TRUE(Find("B_DEV")->IsUpgradable());
  EXPECT_EQ(Research().SelectedAttribute->Value, 13);

  GameDriver::Until([] { return !Ui::IsShown("AchievementPopUp"); }, 200);
  Press("Research/Dialog/Frame/Close");
  GameDriver::StartOperation("001_E");
  ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_RW"));
  const auto engine = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_RW);
  EXPECT_EQ(engine->Prototype->Speed, 13);
}

TEST_F(ResearchStoryTest, ASecondResearchAsksToFinishTheFirst) {
  EnterWith();
  const auto first = Selected();
  Press("Idle/Start");
  Press("Tabs/Medical");
  const int credits = Credits(), emeralds = Emeralds(), price = Selected()->NextLevel->Cost;

  Press("Idle/Start");
  EXPECT_EQ(GameDriver::Read("Question", "ConfirmEmeraldsAction").As<std::string>(), "Research.AlreadyRunningUpgrade.Question");
  Press("Buttons/Later");
  EXPECT_EQ(Research().RunningUpgrade.Get(), first);
  EXPECT_EQ(Credits(), credits);

  Press("Idle/Start");
  Press("Buttons/Pay");
  GameDriver::Until([] { return Selected()->IsRunning.Get(); }, 200);
  EXPECT_EQ(first->Level, 2);
  EXPECT_EQ(Credits(), credits - price);
  EXPECT_EQ(Emeralds(), emeralds - 1);
}

TEST_F(ResearchStoryTest, NobodyPaysForTheFirstToFinishIfHeCannotPayForTheSecond) {
  EnterWith({{"F_CAR_RW", 7}}, 5);
  Press("Idle/Start");
  Press("Tabs/Medical");
  const auto startWith = [](int emeralds) {
    auto& player = Server().State.PlayerStatus;
    player.Credits = 5;
    player.EMeralds = emeralds;
    Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
    GameDriver::Settle();
    Press("Idle/Start");
  };
  const int price = Research().RunningUpgrade->GetFinishPrice();
  startWith(price);  // enough for either of them
  EXPECT_TRUE(GameDriver::IsOpen("InsufficientCredits"));
  EXPECT_FALSE(Ui::IsShown("Buttons/Pay"));
  Press("Buttons/Later");
  startWith(price + 100);
  EXPECT_TRUE(GameDriver::IsOpen("ConfirmEmeraldsAction"));
}

TEST_F(ResearchStoryTest, TheQuestionGoesAwayWhenTheTimerIsFaster) {
  EnterWith();
  const int emeralds = Emeralds();
  Press("Idle/Start");
  Press("Running/Finish");
  PassTime(20);
  GameDriver::Until([] { return !Ui::IsShown("ConfirmEmeraldsAction"); }, 60);
  EXPECT_EQ(Selected()->Level, 2);
  EXPECT_EQ(Emeralds(), emeralds);
}

TEST_F(ResearchStoryTest, NothingIsPaidForWhatAnotherDeviceHasMadeDearer) {
  EnterWith({}, 5);
  const auto first = Selected();
  auto& onServer = Server().State.Research;
  const auto refuse = [](const std::string& reason) {
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(reason));
    Press("Okay");
  };
  const int credits = Credits();
  onServer["F_CAR_RW"].Level = 3;
  Press("Idle/Start");
  refuse("Error.DoneElsewhere");
  EXPECT_EQ(first->Level, 3);
  EXPECT_EQ(Credits(), credits);

  onServer["R_CAR_NA"].Level = 1;
  onServer["R_CAR_NA"].ReadyAt = Server().GetMilliseconds() + 20'000;
  Press("Idle/Start");
  refuse("RingMenu.Needs.Research");
  ASSERT_TRUE(Research().RunningUpgrade.Get());
  EXPECT_EQ(Research().RunningUpgrade->TypeId.Get(), "R_CAR_NA");
  EXPECT_EQ(Credits(), credits);
  PassTime(20);
  GameDriver::Until([] { return !Research().RunningUpgrade.Get() && !Ui::IsShown("AchievementPopUp"); }, 300);

  Press("Idle/Start");
  const int emeralds = Emeralds();
  onServer["F_CAR_RW"].Level = 6;
  onServer["F_CAR_RW"].ReadyAt = Server().GetMilliseconds() + 10'000'000;
  Press("Running/Finish");
  Press("Buttons/Pay");
  refuse("Research.Window.UpgradeAlreadyFinished.Text");
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(first->Level, 6);
  EXPECT_EQ(Research().RunningUpgrade.Get(), first);
  EXPECT_NEAR(first->RemainingUpgradeDuration, 10'000, 10);
}

TEST_F(ResearchStoryTest, HighLevelsComeFirstAndALockedOneIsNotSelected) {
  EnterWith({{"F_CAR_DL", 7}, {"F_CAR_TL", 10}});
  EXPECT_THAT(Listed(), testing::ElementsAre("F_CAR_DL", "F_CAR_RW", "F_CAR_LB", "F_CAR_LF"));
  EXPECT_EQ(Selected()->TypeId.Get(), "F_CAR_RW");
  Press("Items/Vehicle");
  GameDriver::Picture("research-locked");
  EXPECT_TRUE(Ui::IsShown("Idle/Locked"));
  EXPECT_FALSE(Ui::IsShown("Idle/Start"));
}

TEST_F(ResearchStoryTest, TheLastLevelCostsAllThreeCurrencies) {
  EnterWith({{"R_CAR_SH", 9}}, 5);
  Press("Tabs/Medical");
  GameDriver::Picture("research-last");
  const auto level = Selected()->NextLevel.Get();
  ASSERT_GT(level->TYPCost.Get() * level->REPCost.Get(), 0);
  Press("Idle/Start");
  EXPECT_EQ(Research().TYP, 500 - level->TYPCost);
  EXPECT_EQ(Research().REP, 500 - level->REPCost);

  Press("Running/Finish");
  Press("Buttons/Pay");
  GameDriver::Until([] { return Ui::IsShown("Details/Complete") && !Ui::IsShown("AchievementPopUp"); }, 200);
  GameDriver::Picture("research-complete");
  EXPECT_FALSE(Ui::IsShown("Idle/Start"));
}

TEST_F(ResearchStoryTest, ALostAnswerBuysOneLevelOnly) {
  EnterWith();
  if (!GameServer::Current) GTEST_SKIP() << "Only a network loses answers.";
  const int credits = Credits();
  GameServer::Current->LoseNextAnswer.insert("hq/develop");
  const auto lost = ExpectLogged("504");
  Press("Idle/Start");
  GameDriver::Kill();
  Enter();
  PassTime(21);
  GameDriver::Until([] { return !Research().RunningUpgrade.Get() && !Ui::IsShown("AchievementPopUp"); }, 300);
  OpenResearch();
  EXPECT_EQ(Selected()->Level, 2);
  EXPECT_EQ(Credits(), credits - 300);
}

TEST_F(ResearchStoryTest, ARefusedStartIsNotPaidAndCanBeTriedAgain) {
  EnterWith();
  if (!GameServer::Current) GTEST_SKIP() << "Only the test server refuses on request.";
  const auto refused = ExpectLogged("refused to research");
  const int credits = Credits();
  GameServer::Current->RefuseNext.insert("hq/develop");
  Press("Idle/Start");
  GameDriver::Until([] { return Ui::IsShown("Information"); });
  Press("Okay");
  EXPECT_FALSE(Research().WaitingForServerResponse);
  EXPECT_EQ(Credits(), credits);
  Press("Idle/Start");
  EXPECT_TRUE(Selected()->IsRunning);
  EXPECT_EQ(Credits(), credits - 300);
}

TEST_F(ResearchStoryTest, AStartWaitsForAResearchThatEndsLaterOnTheServer) {
  EnterWith();
  if (!GameServer::Current) GTEST_SKIP() << "Only the test server refuses on request.";
  const int credits = Credits();
  GameServer::Current->RefusalCode = "2";
  GameServer::Current->RefuseNext.insert("hq/develop");
  Press("Idle/Start");
  GameDriver::Until([] { return Selected()->IsRunning.Get(); }, 600);
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits - 300);
}

TEST_F(ResearchStoryTest, ABusyServerFinishesAResearchLater) {
  EnterWith();
  if (!GameServer::Current) GTEST_SKIP() << "Only a server throttles requests.";
  const int emeralds = Emeralds();
  GameServer::Current->RefusalCode = "THROTTLED";
  GameServer::Current->RefuseNext.insert("hq/complete");
  Press("Idle/Start");
  Press("Running/Finish");
  Press("Buttons/Pay");
  EXPECT_TRUE(Research().WaitingForServerResponse);
  GameDriver::Until([] { return Selected()->Level == 2; }, 200);
  EXPECT_EQ(Emeralds(), emeralds - 1);
  EXPECT_FALSE(Research().WaitingForServerResponse);
}

TEST_F(ResearchStoryTest, TheServersBalanceCountsWhateverItsAnswerNamesAsThePrice) {
  EnterWith();
  if (!GameServer::Current) GTEST_SKIP() << "The offline server names the price that it takes.";
  const int emeralds = Emeralds();
  Press("Idle/Start");
  Press("Running/Finish");
  GameServer::Current->NextAnswers["hq/complete"] = {.Body = R"({"success": true, "data": {"em_paid": 100}})"};
  Press("Buttons/Pay");
  EXPECT_EQ(Selected()->Level, 2);
  EXPECT_EQ(Emeralds(), emeralds);
}

TEST_F(ResearchStoryTest, TheSampleFillsTheWindow) {
  Enter();
  const auto sample = New<research::DummyResearchWindowContext>();
  shell::WindowManager::Instance->OpenWindow(sample->WindowId, sample);
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Running/Time"), "2:10");
  Press("Tabs/Technical");
  GameDriver::Picture("research-nothing");
  EXPECT_TRUE(Ui::IsShown("Department/Nothing"));
}

TEST_F(ResearchStoryTest, WhatEndsDuringAVisitMakesRoomForTheNext) {
  EnterWith();
  Press("Idle/Start");
  Press("Research/Dialog/Frame/Close");
  Visit(102);
  PassTime(20);
  GoHome();
  GameDriver::Until([] { return !Ui::IsShown("AchievementPopUp"); }, 200);
  OpenResearch();
  EXPECT_EQ(Selected()->Level, 2);
  Press("Idle/Start");
  EXPECT_EQ(Research().RunningUpgrade.Get(), Selected());
}

TEST(UnitSettingsContext, CrewAndVehicleKeepTheirOwnGains) {
  const auto settings = [](int speed, int tracking) {
    backend::research::ServerUnitSettings result;
    for (const auto& [key, value] : {std::pair{"Movespeed", speed}, {"DogTrackTime", tracking}, {"VitalDrain", 1}, {"Newer", speed}}) {
      auto& setting = result.Settings.emplace_back();
      setting.Key = key;
      setting.Value = value;
      setting.IsResearchVisible = value > 1;
    }
    return result;
  };
  const auto list = New<research::UnitSettingsContext>();
  list->Add(settings(36, 0), settings(30, 0), settings(50, 0), false);
  list->Add(settings(5, 200), settings(4, 250), settings(6, 100), true);

  std::vector<std::tuple<int, std::string, int>> rows;
  for (const auto& row : list->Settings) rows.emplace_back(row->Value, row->BonusText, row->MaxValue);
  EXPECT_EQ(rows, (decltype(rows){{30, "+6", 50}, {4, "+1", 6}, {250, "-50", 100}}));
  EXPECT_GT(list->Settings[2]->NextShare.Get(), list->Settings[2]->Share.Get());
}

}  // namespace vantor::test
