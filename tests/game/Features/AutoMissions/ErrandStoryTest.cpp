#include "engine/Scene/World.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Shell/GameRootContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using automissions::AutoMissionAction;
using automissions::AutoMissionContext;
using automissions::AutoMissionEvent;

struct ErrandStoryTest : PlacingFixture {
  static constexpr const char* ambulanceErrand = "TITLE_AE_001";
  static constexpr const char* secondAmbulanceErrand = "TITLE_AE_002";
  static constexpr const char* engineErrand = "TITLE_AE_003";

  static const auto& Cards() { return Root()->RescueBase->AutoMissions->Missions; }
  static Ptr<AutoMissionContext> Card(const std::string& typeId) {
    const auto found = std::ranges::find(Cards(), typeId, [](const auto& card) { return card->TypeId.Get(); });
    return found == Cards().end() ? nullptr : *found;
  }
  static int Free(const std::string& unitType) { return Root()->RealTime->RescueTeamContext->GetAvailableUnits(unitType); }

  static void Offer(const std::vector<std::string>& typeIds) {
    const auto stored = New<backend::automissions::ActiveMissionsArrayPlayerRegistry>();
    for (const auto& typeId : typeIds) stored->Data.emplace_back().TypeId = typeId;
    stored->Lenght = static_cast<int>(typeIds.size());
    const auto isStored = std::make_shared<bool>();
    GetBackend()->AutoMissions->SaveActiveMissions(stored, [=](bool) { *isStored = true; }, {});
    GameDriver::Until([&] { return *isStored; });
    ComeBackAfter(0);
  }
  static void ComeBackAfter(int seconds) {
    GameDriver::Kill();
    Time::SetUtc(Time::UtcMilliseconds() + seconds * int64_t{1000});
    Enter();
  }
  static void Press(std::string_view button) {
    Ui::Tap(button);
    GameDriver::Settle();
    GameDriver::Step(10);  // for the server's answer
  }
  static void Open(const std::string& typeId) {
    if (!Ui::IsShown("AutoMissionOverview")) Press("HUD_HQ/Errands");
    Ui::Tap(*Ui::FindAll("Missions/Mission").at(Cards().IndexOf(Card(typeId))));
  }
  static void SendOut(const std::string& typeId) {
    Open(typeId);
    Press("Accept/Start");
  }
};

TEST_F(ErrandStoryTest, AnErrandHoldsItsUnitOverARestartAndPaysOnce) {
  Offer({ambulanceErrand, "TITLE_AE_276"});
  const int ambulances = Free("R_CAR_RW"), credits = Credits();
  Open("TITLE_AE_276");
  EXPECT_EQ(Ui::Text("Short/Reason"), "No depot");
  GameDriver::Picture("ErrandLocked");
  Open(ambulanceErrand);
  GameDriver::Picture("ErrandOffered");
  Ui::Tap("Accept/Start");
  Send(AutoMissionAction::Start, Card(ambulanceErrand)->EntityId);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  EXPECT_FALSE(Ui::IsShown("AutoMissionOverview"));
  EXPECT_EQ(World::FindAll<constructions::AutoMissionRetractLogic>().size(), 1);
  GameDriver::Step(90);
  GameDriver::Picture("ErrandLeaving");
  GameDriver::Until([] { return !World::Find<constructions::AutoMissionRetractLogic>(); }, 900);

  ComeBackAfter(10);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
  GameDriver::Until([] { return Card(ambulanceErrand)->Claim.Get(); });
  GameDriver::Picture("ErrandDone");
  const auto card = Card(ambulanceErrand);
  Ui::Tap("Errand/Collect");
  card->OnClaimReward();
  GameDriver::Step(30);
  EXPECT_EQ(Credits(), credits + 150);
  EXPECT_EQ(GameDriver::Read("Player.CurrentExperience"), Value(20));
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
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
  EXPECT_EQ(Credits(), credits + 150);
  EXPECT_EQ(Emeralds(), emeralds - 1);
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
}

TEST_F(ErrandStoryTest, OffersComeWithTimeAndWhileTheGameIsClosed) {
  Send(AutoMissionEvent::RefreshAutoEvent, false);
  ASSERT_EQ(Cards().GetCount(), 1);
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
  GameDriver::Step(200);
  ComeBackAfter(570);
  EXPECT_TRUE(Card(secondAmbulanceErrand)->Deleted);
  SendOut(ambulanceErrand);
  GameDriver::Until([] { return !Card(secondAmbulanceErrand) && Cards().GetCount() == 2; });
  EXPECT_EQ(Free("R_CAR_RW"), ambulances - 1);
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

TEST_F(ErrandStoryTest, BusyUnitsCanBeCalledBackForAnotherErrand) {
  Offer({ambulanceErrand, secondAmbulanceErrand});
  SendOut(ambulanceErrand);
  Send(operations::RealTimeOperationEvent::SpecialCarCalling, std::string("R_CAR_RW"));
  SendOut(secondAmbulanceErrand);
  GameDriver::Picture("UnitsInUse");
  Press("Buttons/CallBack");
  Press("Confirm");
  SendOut(secondAmbulanceErrand);
  EXPECT_TRUE(Card(ambulanceErrand)->Fullfiled);
  EXPECT_TRUE(Card(secondAmbulanceErrand)->Running);
}

TEST_F(ErrandStoryTest, ARefusedStartBlocksNoUnit) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW");
  const auto refused = ExpectLogged("already running");
  GetBackend()->AutoMissions->StartMission(ambulanceErrand, {}, {});
  SendOut(ambulanceErrand);
  EXPECT_TRUE(Ui::IsShown("Information"));
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
  EXPECT_FALSE(World::Find<constructions::AutoMissionRetractLogic>());
}

}  // namespace vantor::test
