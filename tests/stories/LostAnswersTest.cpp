#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/AutoMissions/ErrandFixture.h"

namespace vantor::test {

// The server refuses a request, or carries it out and its answer gets lost. The parameter is true for the second.
class LostAnswersTest : public ErrandFixture, public testing::WithParamInterface<bool> {
 protected:
  static bool IsCarriedOut() { return GetParam(); }

  // Acts and waits for the dialog, or for a debriefing without pay. The dialog restarts the game, unless it only explains a refusal.
  void Suffer(const std::string& endpoint, const std::function<void()>& act) {
    const auto failure = ExpectLogged(IsCarriedOut() ? "504" : "Refused on purpose");
    (IsCarriedOut() ? server.LoseNextAnswer : server.RefuseNext).insert(endpoint);
    act();
    GameDriver::Until([] { return Ui::IsShown("FatalError") || Ui::IsShown("Information") || Ui::IsShown("Comfort"); }, 300);
    GameDriver::Settle();
    if (GameDriver::IsOpen("Information")) Press("Okay");
    if (!Ui::IsShown("FatalError")) return;
    const Ref<GameRootContext> oldGame = Root();
    Ui::Tap("Okay");
    GameDriver::Until([&] { return !oldGame; });
    GameDriver::ReachHq();
    GameDriver::Settle();
  }

  // Lets every errand end, and collects what they bring.
  static void CollectAll() {
    PassTime(62);
    Send(AutoMissionEvent::ClaimAllFinishedMissions);
    GameDriver::Settle();
  }

  GameServer server;
};

TEST_P(LostAnswersTest, AnErrandsStart) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW"), credits = Credits();
  Suffer("mission/accept", [] { SendOut(ambulanceErrand); });
  EXPECT_EQ(Card(ambulanceErrand)->Running, IsCarriedOut());
  CollectAll();
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
  EXPECT_EQ(Credits(), credits + (IsCarriedOut() ? pay : 0));
}

TEST_P(LostAnswersTest, AnErrandsCancel) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW");
  SendOut(ambulanceErrand);
  const auto cancel = [] { Send(AutoMissionAction::Cancel, Card(ambulanceErrand)->EntityId); };
  if (IsCarriedOut()) {  // the server agrees again when it is asked again
    const ExpectLogged lost("504");
    server.LoseNextAnswer = {"mission/abort"};
    cancel();
    GameDriver::Until([] { return Card(ambulanceErrand)->Fullfiled.Get(); }, 600);
  } else {
    Suffer("mission/abort", cancel);
  }
  EXPECT_EQ(Free("R_CAR_RW"), IsCarriedOut() ? ambulances : ambulances - 1);
  CollectAll();
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
}

TEST_P(LostAnswersTest, AnErrandsClaim) {
  Offer({ambulanceErrand});
  const int ambulances = Free("R_CAR_RW"), credits = Credits();
  SendOut(ambulanceErrand);
  PassTime(62);
  Suffer("mission/claim", [] { Ui::Tap("Errand/Collect"); });
  CollectAll();
  EXPECT_EQ(Free("R_CAR_RW"), ambulances);
  EXPECT_EQ(Credits(), credits + pay);
}

TEST_P(LostAnswersTest, ADiscard) {
  Offer({ambulanceErrand});
  Open(ambulanceErrand);
  Suffer("mission/ae_lock", [] { Press("Offer/Discard"); });
  EXPECT_EQ(Card(ambulanceErrand)->Deleted, IsCarriedOut());
  PassTime(601);
  EXPECT_TRUE(std::ranges::none_of(Cards(), [](const auto& card) { return card->Deleted.Get(); }));
}

TEST_P(LostAnswersTest, ACallIn) {
  const int engines = Free("F_CAR_RW"), credits = Credits();
  GameDriver::StartOperation("001_E");
  const auto call = [] { OperationPlayer::CallIn("F_CAR_RW"); };
  if (IsCarriedOut()) {
    Suffer("mission/call", call);
    EXPECT_EQ(Free("F_CAR_RW"), engines);
    EXPECT_EQ(Credits(), credits - 30);
    return;
  }
  const auto refused = ExpectLogged("refused to call");
  server.RefuseNext = {"mission/call"};
  call();
  GameDriver::Until([=, this] { return server.RefuseNext.empty() && Credits() == credits; }, 300);
  EXPECT_EQ(Free("F_CAR_RW"), engines - 1) << "it is on its way";
  EXPECT_FALSE(GameDriver::IsOpen("Information")) << "nothing may interrupt an operation for this";
  realtimeoperations::GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::ReachDebriefing();
  EXPECT_EQ(Debriefing().UnitCosts, 0) << "the price was paid back";
}

TEST_P(LostAnswersTest, AVictory) {
  const int engines = Free("F_CAR_RW");
  GameDriver::StartOperation("001_E");
  const auto unrewarded = ExpectLogged::Maybe("promised but not rewarded"), lost = ExpectLogged::Maybe("the answer was lost");
  Suffer("mission/complete_event", [] { OperationPlayer::Play(); });
  GameDriver::ReachDebriefing();
  EXPECT_EQ(Debriefing().RewardCredits, 0) << "the details must add up to nothing";
  GameDriver::LeaveOperation();
  GameDriver::Settle();
  EXPECT_EQ(Free("F_CAR_RW"), engines);
  EXPECT_EQ(ServerState().PlayerStatus.Counters.SuccessfulOperations, IsCarriedOut() ? 1 : 0);
  EXPECT_EQ(ServerState().Registry.contains("finished_events"), IsCarriedOut()) << "the statistics by type";
  const auto event = operations::EventLookup::FindEventByServerId("001_E", operations::RealTimeOperationSystem::Instance->Areas);
  EXPECT_EQ(event->GetData().AchievedMedal != realtimeoperations::MedalType::MEDAL_NONE, IsCarriedOut());
  EXPECT_EQ(std::ranges::count(server.Endpoints, "mission/complete_event"), IsCarriedOut() ? 2 : 1) << "it is sent until it is answered";
  EXPECT_EQ(Credits(), ServerState().PlayerStatus.Credits);
}

INSTANTIATE_TEST_SUITE_P(, LostAnswersTest, testing::Bool(), [](const auto& info) { return info.param ? "Lost" : "Refused"; });

}  // namespace vantor::test
