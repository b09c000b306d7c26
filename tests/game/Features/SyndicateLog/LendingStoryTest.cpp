#include <gmock/gmock.h>

#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Player/Utils/PlayerEntity.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

using testing::Contains;
using testing::HasSubstr;

struct LendingStoryTest : SyndicateFixture {
  static const units::AvailableUnitsComponent& Units() { return *player::GetPlayerComponent<units::AvailableUnitsComponent>(); }
  static const units::LoanUnitsComponent& Loans() { return *player::GetPlayerComponent<units::LoanUnitsComponent>(); }
  static void Pick(size_t cell) { Ui::Tap(*Ui::FindAll("Cell/Unit").at(cell)); }
};

TEST_F(LendingStoryTest, BorrowedUnitsCountForADay) {
  JoinNightShift();
  ToggleChat();
  Tap("ChatPanel/Request");
  Pick(0);
  Pick(0);  // one of a type is the most
  Pick(1);
  Tap("Departments/Police");
  Pick(0);
  GameDriver::Picture("syndicate-request");
  EXPECT_EQ(Chat("RequestUnits.CountSelectedUnits"), Value(3));
  Ui::Tap(*Ui::FindAll("Slots/Slot").front());
  Ui::Type("Content/Message", "Help {0} <now>");
  Tap("Content/Send");
  EXPECT_FALSE(Ui::IsShown("RequestSyndicateUnits"));
  EXPECT_THAT(GetTexts("Entry/Text"), Contains(HasSubstr("needs units: Help {0} ‹now›")));

  Wait(secondsToAnAnswer);
  GameDriver::Picture("syndicate-log");
  ASSERT_EQ(Loans().UnitsBorrowed.size(), 2u);
  const auto type = Loans().UnitsBorrowed.front()->UnitId;
  EXPECT_EQ(Units().GetAvailableUnits(type), Units().GetExistingOwnedUnits(type) + 1);

  Send(player::PlayerAction::UpdateAfterRTE);  // fetches the syndicate and its league anew
  GameDriver::Step(30);
  EXPECT_EQ(Units().GetExistingBorrowedUnits(type), 1);

  PassTime(86400 + 2);
  EXPECT_EQ(Units().GetExistingBorrowedUnits(type), 0);
}

TEST_F(LendingStoryTest, ALentUnitIsBlockedUntilEmeraldsBringItBack) {
  JoinNightShift();
  const auto type = State().UnitLoans.Loans.at(0).TypeId;
  EXPECT_GT(Chat("UnreadMessagesCount").As<int>(), 0);
  ToggleChat();
  EXPECT_EQ(Chat("UnreadMessagesCount"), Value(0));
  const auto pickEverything = [] {
    for (size_t cell = 0; cell < Ui::FindAll("Cell/Unit").size() && cell < 5; ++cell) Pick(cell);
  };

  Tap("Request/Lend");
  pickEverything();
  EXPECT_EQ(Chat("ShareUnits.CountSelectedUnits"), Value(1)) << "only what was asked for";
  GameDriver::Picture("syndicate-share");
  Tap("ShareSyndicateUnits/Dialog/Frame/Close");
  Tap("Request/Lend");
  pickEverything();
  Tap("Content/Send");
  EXPECT_EQ(Units().GetBlockedUnitsByRent(type), 1);
  EXPECT_FALSE(Ui::IsShown("Request/Lend"));

  State().PlayerStatus.EMeralds = 1000;
  Send(syndicatelog::SyndicateLogUIEvent::ReturnUnits, Loans().UnitsRent.at(0)->LoanId);
  EXPECT_EQ(Units().GetBlockedUnitsByRent(type), 0);
  GameDriver::Until([] { return Emeralds() == State().PlayerStatus.EMeralds; }, 60);
  EXPECT_LT(Emeralds(), 1000);
}

TEST_F(LendingStoryTest, AnInvitationIsAcceptedInTheLogWhichStaysReadAfterARestart) {
  Wait(secondsToNews);
  ToggleChat();
  Tap("Invitation/Accept");
  EXPECT_EQ(GameDriver::Read("Player.SyndicateName"), Value("Night Shift"));
  ToggleChat();
  // A server gets its writes in batches. The newest entry is a member's request for units.
  const auto newest = std::to_string(State().UnitLoans.Loans.at(0).AskedAt);
  GameDriver::Until([&] { return State().Registry["last_log_timestamp"] == newest; });
  GameDriver::Restart();
  GameDriver::ReachHq();
  GameDriver::Step(15);
  EXPECT_EQ(Chat("IsSyndicateMember"), Value(true));
  EXPECT_EQ(Chat("UnreadMessagesCount"), Value(0));
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Chat"));
}

}  // namespace vantor::test
