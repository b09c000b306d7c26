#include <gmock/gmock.h>

#include "game/Backend/Syndicate/SyndicateError.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

using testing::Contains;
using testing::HasSubstr;

struct LendingStoryTest : SyndicateFixture {
  static const units::AvailableUnitsComponent& Units() { return *player::GetPlayerComponent<units::AvailableUnitsComponent>(); }
  static const units::LoanUnitsComponent& Loans() { return *player::GetPlayerComponent<units::LoanUnitsComponent>(); }
  static void Pick(size_t cell) { Ui::Tap(*Ui::FindAll("Cell/Unit").at(cell)); }

  static void PickEverything() {
    for (size_t cell = 0; cell < Ui::FindAll("Cell/Unit").size() && cell < 5; ++cell) Pick(cell);
  }

  static void JoinAndBeAskedForTheAmbulance() {
    JoinNightShift();
    State().UnitLoans.Loans.at(0).TypeId = ambulance;
    Wait(1);
  }

  static void BorrowTheAmbulance() {
    JoinNightShift();
    auto& loan = State().UnitLoans.Loans.at(0);
    loan.LentBy = std::exchange(loan.AskedBy, State().PlayerStatus.Id);
    loan.TypeId = ambulance;
    loan.ExpiresAt = Server().GetSeconds() + 86400;
    Wait(1);
    GameDriver::Until([] { return Units().GetExistingBorrowedUnits(ambulance) == 1; });
  }

  static constexpr const char* ambulance = "R_CAR_RW";
};

TEST_F(LendingStoryTest, BorrowedUnitsCountForADay) {
  JoinNightShift();
  ToggleChat();
  Press("ChatPanel/Request");
  Pick(0);
  Pick(0);  // one of a type is the most
  Press("Departments/Police");
  Pick(0);
  Pick(1);  // and two in all at this HQ level
  GameDriver::Picture("syndicate-request");
  EXPECT_EQ(Chat("RequestUnits.CountSelectedUnits"), Value(2));
  Ui::Tap(*Ui::FindAll("Slots/Slot").front());
  Press("Departments/Medical");
  Pick(2);
  Ui::Type("Content/Message", "Help {0} <now>");
  Press("Content/Send");
  EXPECT_FALSE(Ui::IsShown("RequestSyndicateUnits"));
  EXPECT_THAT(GetTexts("Entry/Text"), Contains(HasSubstr("needs units: Help {0} ‹now›")));

  Wait(secondsToAnAnswer);
  GameDriver::Settle();
  GameDriver::Picture("syndicate-log");
  EXPECT_TRUE(Ui::IsShown("NoChat"));
  ASSERT_EQ(Loans().UnitsBorrowed.size(), 2u);
  const int owned = Units().GetExistingOwnedUnits(ambulance);
  EXPECT_EQ(Units().GetAvailableUnits(ambulance), owned + 1);

  ToggleChat();
  Press("HUD_HQ/Units");
  GameDriver::Picture("units-borrowed");
  EXPECT_THAT(GetTexts("Counts/Available"), Contains(Format("{0}/{0}", owned + 1)));
  Press("RescueTeamOverview/Dialog/Frame/Close");
  GameDriver::StartOperation("002_E");
  for (int called = 0; called <= owned; ++called) EXPECT_TRUE(OperationPlayer::CallIn(ambulance)) << called;
  EndOperation(operations::MissionOutcome::Bronze);
  EXPECT_EQ(Units().GetExistingBorrowedUnits(ambulance), 1);

  PassTime(86400 + 2);
  EXPECT_EQ(Units().GetExistingBorrowedUnits(ambulance), 0);
}

TEST_F(LendingStoryTest, WhoIsExpelledDuringAnOperationKeepsNothingBorrowed) {
  BorrowTheAmbulance();
  GameDriver::StartOperation("002_E");
  Expel();
  EndOperation(operations::MissionOutcome::Bronze);
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_EQ(Units().GetExistingBorrowedUnits(ambulance), 0);
}

struct BusyServerLendingStory : LendingStoryTest {
  GameServer server;
};

struct NoLoansForStrangers : Object {
  bool Get(const backend::mock::MockRequest&) {
    throw backend::mock::MockRefusal(backend::syndicate::SyndicateErrorCodes::NoSyndicate, "The player is in no syndicate.");
  }
};

TEST_F(BusyServerLendingStory, WhoIsExpelledKeepsNothingBorrowedThoughTheServerRefusesToSaySo) {
  const auto provoked = ExpectLogged::Maybe("refused to");
  BorrowTheAmbulance();
  Expel();
  const auto refusing = New<NoLoansForStrangers>();
  server.Rules->Serve("syndicates/loans", refusing.Get(), &NoLoansForStrangers::Get);
  Send(syndicate::SyndicateUIEvent::ReloadMySyndicate);
  GameDriver::Until([] { return Loans().UnitsBorrowed.empty(); });
  const auto countAsked = [this] { return std::ranges::count(server.Endpoints, "syndicates/loans"); };
  PassTime(40);  // the first refusal may have come while he still counted as a member
  const auto asked = countAsked();
  PassTime(40);
  EXPECT_EQ(countAsked(), asked) << "nobody lends to a stranger";
}

TEST_F(BusyServerLendingStory, NothingMoreCanBeLentUntilTheAnswerComes) {
  JoinAndBeAskedForTheAmbulance();
  ToggleChat();
  Press("Request/Lend");
  PickEverything();
  server.FramesToAnswer = 60;
  Ui::Tap("Content/Send");
  GameDriver::Until([] { return !GameDriver::IsOpen("ShareSyndicateUnits"); });
  EXPECT_FALSE(Ui::Find("Request/Lend")->Interactable);
  GameDriver::Until([] { return !Ui::IsShown("Request/Lend"); });
}

TEST_F(LendingStoryTest, ALentUnitIsBlockedUntilEmeraldsBringItBack) {
  JoinAndBeAskedForTheAmbulance();
  EXPECT_GT(Chat("UnreadMessagesCount").As<int>(), 0);
  ToggleChat();
  EXPECT_EQ(Chat("UnreadMessagesCount"), Value(0));

  Press("Request/Lend");
  EXPECT_EQ(std::ranges::count_if(Ui::FindAll("Cell/Unit"), [](const auto& unit) { return unit->Interactable; }), 1);
  PickEverything();
  EXPECT_EQ(Chat("ShareUnits.CountSelectedUnits"), Value(1)) << "only what was asked for";
  GameDriver::Picture("syndicate-share");
  Press("ShareSyndicateUnits/Dialog/Frame/Close");
  Press("Request/Lend");
  PickEverything();
  Press("Content/Send");
  EXPECT_EQ(Units().GetBlockedUnitsByRent(ambulance), 1);
  EXPECT_FALSE(Ui::IsShown("Request/Lend"));

  ToggleChat();
  State().PlayerStatus.EMeralds = 1000;
  Earn(0);
  GameDriver::StartOperation("002_E");
  for (int free = Units().GetAvailableUnits(ambulance); free >= 0; --free) OperationPlayer::CallIn(ambulance);
  GameDriver::Settle();
  GameDriver::Picture("syndicate-take-back");
  Press("LoanDetails/Return");
  Press("Buttons/Pay");
  EXPECT_EQ(Units().GetBlockedUnitsByRent(ambulance), 0);
  GameDriver::Until([] { return Emeralds() == State().PlayerStatus.EMeralds; }, 60);
  EXPECT_LT(Emeralds(), 1000);
}

TEST_F(LendingStoryTest, TheLogNamesTheLenderAlsoDuringAVisit) {
  JoinAndBeAskedForTheAmbulance();
  const auto name = GameDriver::Read("Player.Name").ToText();
  ToggleChat();
  Press("Request/Lend");
  PickEverything();
  Press("Content/Send");
  ToggleChat();
  Visit(102);
  Wait(1);
  Ui::Press("Escape");
  ArriveAt("HUD_HQ/Chat");
  EXPECT_TRUE(Ui::IsShown("B_DEPOT_R_CAR_RW/Footprint/Middle/Signs/Loan"));
  ToggleChat();
  EXPECT_THAT(GetTexts("Entry/Text"), Contains(HasSubstr(name + " lends units to ")));
}

TEST_F(LendingStoryTest, ARequestThatEndedMeanwhileIsExplainedAndBlocksNothing) {
  JoinAndBeAskedForTheAmbulance();
  ToggleChat();
  Press("Request/Lend");
  PickEverything();
  State().UnitLoans.Loans.clear();
  Press("Content/Send");
  EXPECT_THAT(GameDriver::Read("Text", "Information").ToText(), HasSubstr("RequestOutdated"));
  Press("Okay");
  EXPECT_EQ(Units().GetBlockedUnitsByRent(ambulance), 0);
  EXPECT_FALSE(Ui::IsShown("Request/Lend"));
}

TEST_F(LendingStoryTest, AnInvitationIsAcceptedInTheLogWhichStaysReadAfterARestart) {
  PressHud("HUD_HQ/Roads");
  Wait(secondsToNews);
  EXPECT_FALSE(Ui::IsShown("HUD_HQ/Chat")) << "nothing distracts from the streets";
  PressHud("HUD_HQ/Roads");
  ToggleChat();
  Press("Invitation/Accept");
  EXPECT_EQ(GameDriver::Read("Player.SyndicateName"), Value("NightShift"));
  PressHud("HUD_HQ/Roads");
  EXPECT_FALSE(Ui::IsShown("ChatPanel"));
  PressHud("HUD_HQ/Roads");
  // The newest entry is a member's request for units.
  WaitUntilStored("last_log_timestamp", std::to_string(State().UnitLoans.Loans.at(0).AskedAt));
  GameDriver::Restart();
  GameDriver::ReachHq();
  GameDriver::Until([&] { return Chat("IsSyndicateMember") == Value(true); });
  EXPECT_EQ(Chat("UnreadMessagesCount"), Value(0));
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Chat"));
}

}  // namespace vantor::test
