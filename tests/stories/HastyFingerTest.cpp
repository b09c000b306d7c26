#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "tests/Support/Rummager.h"
#include "tests/Support/Screen.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using currency::CurrencyAction;

// A player who taps twice or three times wherever he means to tap once.
struct HastyFingerTest : Story {
  struct Payments : Object {
    int Count = 0;
    void OnCheckBalance(const Ptr<currency::CheckBalanceData>& price) {
      // Each tap on "Call" is meant to call one more unit.
      if (price->Action->EventType == operations::RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance) return;
      Count += price->CreditsCost + price->EmeraldsCost + price->TYPCost + price->REPCost > 0;
    }
    void OnUseEmeralds() { ++Count; }
  };

  void SetUp() override { GameDriver::StoreRichPlayer(); }
};

TEST_F(HastyFingerTest, PaysForNothingThatHeHasNotSeen) {
  std::minstd_rand chance(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N tries others
  for (const auto screen : Screen::Formats) {
    SCOPED_TRACE(screen.x / screen.y);
    Ui::SetScreen(screen);
    Enter();
    const auto payments = New<Payments>();
    Events()->RegisterListener({CurrencyAction::CheckBalance, payments.Get(), &Payments::OnCheckBalance});
    Events()->RegisterListener({CurrencyAction::UseEmeralds, payments.Get(), &Payments::OnUseEmeralds});
    Rummager player(chance);
    player.FurtherTaps = 2;
    for (int move = 0; move < 40 && !World::HasQuit() && !HasFailure(); ++move) {
      payments->Count = 0;
      player.Rummage(1);
      GameDriver::Settle();
      EXPECT_LE(payments->Count, 1);
    }
    GameDriver::Kill();
  }
}

}  // namespace vantor::test
