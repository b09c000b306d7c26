#include "engine/Scene/World.h"
#include "engine/Storage/Notifications.h"
#include "game/Core/Localization.h"
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsContext.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/Syndicate/Events/SyndicateUIEvents.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/AutoMissions/ErrandFixture.h"

namespace vantor::test {

using ErrandStoryTest = ErrandFixture;

TEST_F(ErrandStoryTest, AnErrandHoldsItsUnitOverARestartAndPaysOnce) {
  Offer({ambulanceErrand, "TITLE_AE_276"});
  EXPECT_EQ(Ui::Text("Bubble/Count"), "1") << "the board tells how many can begin";
  const int ambulances = Free("R_CAR_RW"), credits = Credits();
  Open("TITLE_AE_276");
  EXPECT_EQ(Ui::Text("Short/HqLevel"), "HQ 3");
  GameDriver::Picture("ErrandLocked");
  Open(ambulanceErrand);
  GameDriver::Picture("ErrandOffered");
  Ui::Tap("Accept/Start");
  Send(AutoMissionAction::Start, Card(ambulanceErrand)->EntityId);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  EXPECT_FALSE(Ui::IsShown("AutoMissionOverview"));
  EXPECT_EQ(World::FindAll<constructions::AutoMissionRetractLogic>().size(), 1);
  GameDriver::Step(90);
  const auto notice = Localization::Get("LocalNotification.AutoMissionComplete");
  EXPECT_THAT(Notifications::GetWaiting(), testing::Contains(testing::Field(&Notification::Text, notice)));
  GameDriver::Picture("ErrandLeaving");
  GameDriver::Until([] { return !World::Find<constructions::AutoMissionRetractLogic>(); }, 900);
  EXPECT_FALSE(Ui::IsShown("Bubble/Count"));

  ComeBackAfter(10);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  GameDriver::Until([] { return Card(ambulanceErrand)->Claim.Get(); });
  GameDriver::Picture("ErrandDone");
  const auto card = Card(ambulanceErrand);
  Ui::Tap("Errand/Collect");
  card->OnClaimReward();
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits + pay);
  EXPECT_EQ(GameDriver::Read("Player.CurrentExperience"), Value(20));
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
  EXPECT_FALSE(Card(ambulanceErrand));
}

TEST_F(ErrandStoryTest, WhatWasCollectedOnAnotherDeviceIsExplainedOnceAndGone) {
  Offer({ambulanceErrand});
  SendOut(ambulanceErrand);
  ComeBackAfter(100);
  GameDriver::Until([] { return Card(ambulanceErrand)->Claim.Get(); });
  ServerState().AutoMissions.Errands.clear();
  Ui::Tap("Errand/Collect");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  GameDriver::Settle();
  Press("Okay");
  EXPECT_FALSE(Card(ambulanceErrand));
}

TEST_F(ErrandStoryTest, AVisitedHqShowsNothingOfIt) {
  Offer({ambulanceErrand});
  SendOut(ambulanceErrand);
  ASSERT_TRUE(World::Find<constructions::AutoMissionRetractLogic>());
  Visit(102);
  EXPECT_FALSE(World::Find<constructions::AutoMissionRetractLogic>());
  Send(AutoMissionEvent::AutoMissionRewardClaimed, pay);  // the server answers late
  EXPECT_FALSE(Find("B_HQ")->ShowRewards);
}

TEST_F(ErrandStoryTest, ARewardWaitsWhileTheHqHasNoRoomForIt) {
  Offer({ambulanceErrand});
  SendOut(ambulanceErrand);
  Earn(1000000);
  Press("Missions/Errand");
  Press("UnderWay/Finish");
  GameDriver::Picture("errand-finish-no-room");
  EXPECT_TRUE(Ui::IsShown("Words/Lines/Warning")) << "the reward would be lost";
  Press("Buttons/Later");
  Press("AutoMissionOverview/Dialog/Frame/Close");
  PassTime(static_cast<int>(Card(ambulanceErrand)->TotalDuration));
  GameDriver::Until([] { return Card(ambulanceErrand)->Claim.Get(); }, 60);
  Send(AutoMissionEvent::ClaimAllFinishedMissions);
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 60);
  GameDriver::Settle();
  GameDriver::Picture("errand-no-room");
  Press("Buttons/No");
  ASSERT_TRUE(Card(ambulanceErrand));

  Card(ambulanceErrand)->OnClaimReward();
  GameDriver::Settle();
  Press("Buttons/Okay");
  EXPECT_FALSE(Card(ambulanceErrand));
}

TEST_F(ErrandStoryTest, EmeraldsBringTheUnitsBackAtOnce) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW"), credits = Credits(), emeralds = Emeralds();
  SendOut(ambulanceErrand);
  Press("Missions/Errand");
  GameDriver::Picture("ErrandRunning");
  Press("UnderWay/Finish");
  Press("Buttons/Pay");
  EXPECT_EQ(Credits(), credits + pay);
  EXPECT_EQ(Emeralds(), emeralds - 1);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
}

TEST_F(ErrandStoryTest, OffersComeWithTimeAndWhileTheGameIsClosed) {
  Press("HUD_HQ/Errands");
  GameDriver::Picture("ErrandsEmpty");
  Send(AutoMissionEvent::RefreshAutoEvent, false);
  ASSERT_EQ(Cards().GetCount(), 1);
  EXPECT_TRUE(Cards()[0]->Selected);
  const std::string first = Cards()[0]->TypeId;
  GameDriver::Step(200);
  ComeBackAfter(500);
  ASSERT_EQ(Cards().GetCount(), 1);
  EXPECT_TRUE(Card(first));
  ComeBackAfter(5000);
  EXPECT_EQ(Cards().GetCount(), 2) << "the most that a small HQ gets";
}

TEST_F(ErrandStoryTest, ADiscardedErrandKeepsItsPlaceAndFreesNobody) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  const int ambulances = Free("R_CAR_RW");
  Open(secondAmbulanceErrand);
  Press("Offer/Discard");
  GameDriver::Picture("ErrandDiscarded");
  EXPECT_NEAR(Card(secondAmbulanceErrand)->RemainingDuration, 600, 2);
  GameDriver::Step(200);
  ComeBackAfter(570);
  EXPECT_TRUE(Card(secondAmbulanceErrand)->Deleted);
  SendOut(ambulanceErrand);
  GameDriver::Until([] { return !Card(secondAmbulanceErrand) && Cards().GetCount() == 2; });
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
}

TEST_F(ErrandStoryTest, WhatEndedWhileTheGameWasClosedIsWaiting) {
  Offer({ambulanceErrand, secondAmbulanceErrand, engineErrand});
  const int ambulances = Free("R_CAR_RW"), credits = Credits();
  SendOut(ambulanceErrand);
  SendOut(secondAmbulanceErrand);
  Open(engineErrand);
  Press("Offer/Discard");
  GameDriver::Step(200);

  ComeBackAfter(700);
  GameDriver::Until([&] { return !Card(engineErrand) && Free("R_CAR_RW") == ambulances; }, 60);
  const int reward = Card(ambulanceErrand)->RewardCredits + Card(secondAmbulanceErrand)->RewardCredits;
  Send(AutoMissionEvent::ClaimAllFinishedMissions);
  GameDriver::Until([&] { return Credits() == credits + reward; }, 60);
}

TEST_F(ErrandStoryTest, ASecondDiscardPaysForTheFirst) {
  Offer({ambulanceErrand, engineErrand});
  const int emeralds = Emeralds();
  Open(ambulanceErrand);
  Press("Offer/Discard");
  const int price = Card(ambulanceErrand)->NewMissionCost;
  Open(engineErrand);
  Press("Offer/Discard");
  GameDriver::Picture("ErrandAlreadyDiscarding");
  Press("Buttons/Exchange");
  Press("Buttons/Pay");
  GameDriver::Until([] { return !Card(ambulanceErrand) && Cards().GetCount() == 2; });
  EXPECT_TRUE(Card(engineErrand)->Deleted);
  EXPECT_EQ(Emeralds(), emeralds - price);

  Open(engineErrand);
  Press("Replacement/Replace");
  Press("Buttons/Pay");
  GameDriver::Until([] { return !Card(engineErrand) && Cards().GetCount() == 2; });
  EXPECT_EQ(Emeralds(), emeralds - 2 * price);
}

TEST_F(ErrandStoryTest, ASecondDiscardIsFreeOnceTheFirstHasEnded) {
  Offer({ambulanceErrand, engineErrand});
  const int emeralds = Emeralds();
  Open(ambulanceErrand);
  Press("Offer/Discard");
  Open(engineErrand);
  Press("Offer/Discard");
  Press("Buttons/Exchange");
  GameDriver::MoveClock(601);
  GameDriver::Until([] { return !Card(ambulanceErrand); });
  EXPECT_FALSE(GameDriver::IsOpen("ConfirmEmeraldsAction"));
  Press("Offer/Discard");
  EXPECT_TRUE(Card(engineErrand)->Deleted);
  EXPECT_EQ(Emeralds(), emeralds);
}

TEST_F(ErrandStoryTest, AnOperationCallsInTheUnitOfACancelledErrand) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  SendOut(ambulanceErrand);
  SendOut(secondAmbulanceErrand);
  ASSERT_EQ(Free("R_CAR_RW"), 0);
  GameDriver::StartOperation("002_E");
  const auto panel = Root()->RealTime->AlertingContext;
  OperationPlayer::CallIn("R_CAR_RW");
  GameDriver::Settle();
  GameDriver::Picture("CancelAutoMissions");
  Press("UnderWay/Cancel");
  GameDriver::Picture("ConfirmCancelAutoMission");
  Press("ConfirmCancelAutoMission/Dialog/Frame/Close");
  EXPECT_EQ(Time::GetScale(), 0);

  Press("UnderWay/Cancel");
  Press("Confirm");
  EXPECT_FALSE(Ui::IsShown("CancelAutoMissions"));
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_EQ(panel->UnitsCalledIn, 1);

  PassTime(61);
  EXPECT_EQ(panel->UnitsCalledIn, 1) << "nobody has asked for the second ambulance";
  EXPECT_EQ(Free("R_CAR_RW"), 1);
}

TEST_F(ErrandStoryTest, TheFastAlarmWaitsForTheUnitsOfAnErrandAndIsPaidOnce) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  SendOut(ambulanceErrand);
  SendOut(secondAmbulanceErrand);
  GameDriver::StartOperation("002_E");
  const auto panel = Root()->RealTime->AlertingContext;
  const int credits = Credits(), price = panel->CallInPresetCost;
  OperationPlayer::PressFastAlarm();
  GameDriver::Settle();
  EXPECT_EQ(panel->UnitsCalledIn, 0);
  EXPECT_EQ(Credits(), credits);

  Press("UnderWay/Finish");
  Press("Buttons/Pay");
  EXPECT_FALSE(Ui::IsShown("CancelAutoMissions"));
  EXPECT_EQ(Root()->RealTime->RescueTeamContext->AvailableUnits->GetBlockedUnitsByEvent("R_CAR_RW"), 1);
  GameDriver::Until([=] { return ServerState().PlayerStatus.Credits == credits + pay - price; }, 300);  // calls are sent together
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits + pay - price);
}

TEST_F(ErrandStoryTest, TheFastAlarmCostsOnlyTheUnitsThatCome) {
  GameDriver::Kill();
  GameDriver::StoreRichPlayer();
  Enter();
  for (auto& [id, depot] : ServerState().Constructions.Constructions)
    if (depot.TypeId == "B_DEPOT_R_CAR_RW") depot.Level = 1;
  Offer({ambulanceErrand});
  ASSERT_EQ(Free("R_CAR_RW"), 2);
  SendOut(ambulanceErrand);
  GameDriver::StartOperation("007_E");  // suggests a second ambulance
  const auto panel = Root()->RealTime->AlertingContext;
  const int credits = Credits(), price = panel->CallInPresetCost;
  OperationPlayer::PressFastAlarm();
  GameDriver::Step(300);
  EXPECT_EQ(panel->UnitsCalledIn, 5);
  EXPECT_EQ(ServerState().PlayerStatus.Credits, credits - price);
}

TEST_F(ErrandStoryTest, AReleasedErrandSendsNoMoreUnitsThanAreMissing) {
  Offer({ambulanceErrand, engineErrand, secondAmbulanceErrand});
  GameDriver::StartOperation("002_E");
  const auto panel = Root()->RealTime->AlertingContext;
  panel->CancelAutoMissions->RequestedUnits.Add(New<automissions::RequiredUnitContext>("R_CAR_RW", 2));
  for (const char* errand : {ambulanceErrand, engineErrand}) panel->CancelAutoMissions->SendUnitsReleasedByMission(*Card(errand));
  GameDriver::Until([&] { return panel->UnitsCalledIn == 1; });
}

TEST_F(ErrandStoryTest, NoUnitLeavesADepotWithoutAStreet) {
  Offer({secondAmbulanceErrand});
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Errands/Badge"));
  SendOut(secondAmbulanceErrand);
  std::erase_if(ServerState().Constructions.Constructions, [](const auto& entry) { return entry.second.TypeId == "D_STREET_01"; });
  Offer({ambulanceErrand});
  EXPECT_FALSE(Ui::IsShown("HUD_HQ/Errands/Badge")) << "none can begin";
  Press("HUD_HQ/Units");
  GameDriver::Picture("UnitsWithoutStreet");
  EXPECT_TRUE(Ui::IsShown("Unit/NoStreet"));
  Press("RescueTeamOverview/Dialog/Frame/Close");

  Open(ambulanceErrand);
  GameDriver::Settle();
  GameDriver::Picture("ErrandWithoutStreet");
  EXPECT_EQ(Card(ambulanceErrand)->RequiredUnits[0]->LockReason.Get(), "") << "waiting for the other ambulance would not help";
  EXPECT_TRUE(Ui::IsShown("Notice/NoStreet"));
  Press("Accept/Start");
  EXPECT_TRUE(Card(ambulanceErrand)->Fullfiled);
}

TEST_F(ErrandStoryTest, AnErrandForMoreUnitsThanADepotMayHoldNamesTheHqLevel) {
  const auto* threeDoctors = "TITLE_AE_037";
  Offer({threeDoctors});
  Open(threeDoctors);
  GameDriver::Settle();
  GameDriver::Picture("ErrandForALargerDepot");
  EXPECT_EQ(Ui::Text("Short/HqLevel"), "HQ 3");
  EXPECT_EQ(Ui::Text("Notice/HqLevel"), "You need headquarters level 3");
  EXPECT_FALSE(Ui::IsShown("Notice/Advice")) << "the depot can't be upgraded yet";
}

TEST_F(ErrandStoryTest, BusyUnitsCanBeCalledBackForAnotherErrand) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  SendOut(ambulanceErrand);
  Send(operations::RealTimeOperationEvent::SpecialCarCalling, std::string("R_CAR_RW"));
  SendOut(secondAmbulanceErrand);
  GameDriver::Picture("UnitsInUse");
  Press("Buttons/CallBack");
  Press("Confirm");
  GameDriver::Picture("ErrandCancelled");
  EXPECT_TRUE(Ui::IsShown("Unselected/Choose"));
  SendOut(secondAmbulanceErrand);
  EXPECT_TRUE(Card(ambulanceErrand)->Fullfiled);
  EXPECT_TRUE(Card(secondAmbulanceErrand)->Running);
}

TEST_F(ErrandStoryTest, WhatWasSentOutOnAnotherDeviceRunsHereToo) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW");
  GetBackend()->AutoMissions->StartMission(ambulanceErrand, {}, {});
  SendOut(ambulanceErrand);
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.DoneElsewhere"));
  EXPECT_TRUE(Card(ambulanceErrand)->Running);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  Press("Okay");
  PassTime(100);
  Ui::Tap("Errand/Collect");
  GameDriver::Until([] { return ServerState().AutoMissions.Errands.empty(); });
}

// Only a server throttles requests.
struct ThrottledErrandStory : ErrandFixture {
  GameServer server;
};

TEST_F(ThrottledErrandStory, ARefusedStartBlocksNoUnit) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW");
  const auto refused = ExpectLogged("Refused on purpose");
  server.RefuseNext = {"mission/accept"};
  SendOut(ambulanceErrand);
  EXPECT_TRUE(Ui::IsShown("Information"));
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
  EXPECT_FALSE(World::Find<constructions::AutoMissionRetractLogic>());
}

TEST_F(ThrottledErrandStory, TheRewardIsPaidInTheEnd) {
  Offer({ambulanceErrand});
  const int credits = Credits();
  SendOut(ambulanceErrand);
  GameDriver::Until([] { return Card(ambulanceErrand)->Claim.Get(); }, 3000);
  server.NextAnswers["mission/claim"] = {.Body = R"({"success": true, "data": {"status": "progress"}})"};  // by its own clock
  Ui::Tap("Errand/Collect");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.Refused 200"));
  GameDriver::Picture("errand-not-over");
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  server.RefusalCode = "UNSPECIFIED_ERROR";
  server.RefuseNext = {"mission/claim", "mission/games"};
  const auto refused = ExpectLogged("refused to");
  Ui::Tap("Errand/Collect");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  GameDriver::Step(60);
  Ui::Tap("Buttons/Okay");
  GameDriver::Settle();
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/claim"};
  Ui::Tap("Errand/Collect");
  GameDriver::Until([&] { return Credits() == credits + pay; }, 300);
}

TEST_F(ThrottledErrandStory, NothingIsOfferedAgainBeforeTheAnswer) {
  const auto isLockedAfterATapOn = [this](const char* button) {
    server.FramesToAnswer = 1'000'000;
    Ui::Tap(button);
    GameDriver::Step(5);
    bool isLocked = !Ui::Find(button)->IsUsable();
    if (Ui::IsShown("Offer/Discard")) {  // only one errand can be discarded at a time
      Open(ambulanceErrand);
      GameDriver::Step(5);
      isLocked &= !Ui::Find(button)->IsUsable();
    }
    server.FramesToAnswer = 1;
    GameDriver::Settle();
    return isLocked;
  };
  Offer({ambulanceErrand, secondAmbulanceErrand});
  Open(secondAmbulanceErrand);
  EXPECT_TRUE(isLockedAfterATapOn("Offer/Discard"));
  SendOut(ambulanceErrand);
  PassTime(62);
  EXPECT_TRUE(isLockedAfterATapOn("Errand/Collect"));
}

TEST_F(ThrottledErrandStory, ADiscardReachesTheServerAndDoesNotKeepTheNextStartWaiting) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/ae_lock"};
  Open(secondAmbulanceErrand);
  Press("Offer/Discard");
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "mission/ae_lock") == 2; }, 300);
  GameDriver::Step(200);
  server.RefuseNext = {"user/nw_start", "user/locks"};
  ComeBackAfter(0);
  EXPECT_THAT(server.RefuseNext, testing::IsEmpty());
  EXPECT_TRUE(Card(secondAmbulanceErrand)->Deleted);
}

// A player with the largest HQ and every depot.
struct LargeErrandStoryTest : ErrandFixture {
  void SetUp() override {
    GameDriver::StoreRichPlayer();
    Enter();
  }

  static int Owned(const std::string& unitType) { return Root()->RealTime->RescueTeamContext->GetMaximumCountOfAvailableUnit(unitType); }
  static int GetAskedEmeralds() { return GameDriver::Read("Emeralds", "ConfirmEmeraldsAction").As<int>(); }

  // Joins a syndicate, where another member keeps them for ten minutes. The game learns of it at its next start.
  static void LendAllAmbulances() {
    Send(syndicate::SyndicateUIEvent::Apply, std::string("10001"));
    GameDriver::Settle();
    PassTime(61);
    auto& state = ServerState();
    auto& loan = state.UnitLoans.Loans.emplace_back();
    loan.Id = state.UnitLoans.NextId++;
    loan.AskedBy = 102;
    loan.LentBy = state.PlayerStatus.Id;
    loan.TypeId = "R_CAR_RW";
    loan.Count = Owned(loan.TypeId);
    loan.AskedAt = ServerTime::UnixTimestamp();
    loan.ExpiresAt = loan.AskedAt + 600;
  }
};

TEST_F(LargeErrandStoryTest, EmeraldsBringLentUnitsBackForAnErrand) {
  LendAllAmbulances();
  Offer({ambulanceErrand});
  const int emeralds = Emeralds(), ambulances = Owned("R_CAR_RW");
  Open(ambulanceErrand);
  GameDriver::Settle();
  GameDriver::Picture("ErrandLent");
  EXPECT_EQ(Ui::Text("Short/Reason"), "Lent out");

  Press("Accept/Start");
  const int price = GetAskedEmeralds();
  Press("Buttons/Pay");
  EXPECT_TRUE(Card(ambulanceErrand)->Running);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  EXPECT_EQ(Emeralds(), emeralds - price);
}

TEST_F(LargeErrandStoryTest, EmeraldsBringLentUnitsBackForAnOperation) {
  LendAllAmbulances();
  Offer({});
  const int emeralds = Emeralds(), ambulances = Owned("R_CAR_RW");
  GameDriver::StartOperation("002_E");
  OperationPlayer::CallIn("R_CAR_RW");
  GameDriver::Settle();
  GameDriver::Picture("CancelLoans");

  Press("LoanDetails/Return");
  const int price = GetAskedEmeralds();
  Press("Buttons/Pay");
  EXPECT_FALSE(Ui::IsShown("CancelAutoMissions"));
  EXPECT_EQ(Root()->RealTime->AlertingContext->UnitsCalledIn, 1);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  EXPECT_EQ(Emeralds(), emeralds - price);
}

TEST_F(LargeErrandStoryTest, TheServerPaysWhatTheCardPromisedAfterResearchAndBooster) {
  constexpr const char* largeErrand = "TITLE_AE_065";
  ServerState().Research["F_CAR_RW"].Level = 5;
  auto& booster = ServerState().PlayerStatus.Booster;
  booster.BoosterIdentifier = "EXP_150P_60M";
  booster.EnabledTimestamp = ServerTime::UnixTimestamp();
  booster.BoosterFactor = 1.5f;
  booster.DisabledTimestamp = booster.EnabledTimestamp + 600;
  Offer({"TITLE_AE_070", largeErrand, "TITLE_AE_068", "TITLE_AE_044", ambulanceErrand});
  SendOut("TITLE_AE_070");
  Open(largeErrand);
  GameDriver::Settle();
  GameDriver::Picture("ErrandLarge");
  const auto card = Card(largeErrand);
  EXPECT_GT(card->RequiredUnits[0]->ResearchCoins, 0);
  EXPECT_GT(card->BoosterCredits, 0);
  const int promised = card->RewardCredits + card->BoosterCredits, credits = Credits();
  Press("Accept/Start");
  GameDriver::Picture("ErrandStrip");

  ComeBackAfter(static_cast<int>(card->TotalDuration) + 5);
  EXPECT_EQ(Card(largeErrand)->RewardCredits + Card(largeErrand)->BoosterCredits, promised);
  Card(largeErrand)->OnClaimReward();
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits + promised);
}

}  // namespace vantor::test
