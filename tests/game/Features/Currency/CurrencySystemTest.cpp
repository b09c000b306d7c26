#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/Currency/Systems/CurrencySystem.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "tests/Support/Ui.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::currency {

using building::BuildAction;
using building::BuildEvent;
using player::PlayerAction;
using test::Ui;
using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::Not;

class CurrencySystemTest : public test::PlayerFixture {
 protected:
  CurrencySystemTest() {
    backend->Game->Values["hqlevels"] = R"([{"var_name": "TOTAL_MAX_CREDITS", "var_values": ["20000", "50000", "90000"]}])";
    backend->Game->Values["settings"] = LoadSettings();
    backend->HqLevel->Init({}, {});
    backend->HqLevel->SetCurrentHQLevel(1);
    backend->BackendSettings->Init({}, {});
    Start<CurrencySystem, player::PlayerStatusSystem>();
    windows->Init(game->EventManager, game->EntityManager);
    Send(PlayerAction::Init);
    Send(CurrencyAction::InitBalance);
  }

  static std::string LoadSettings() {
    std::string points;
    const int credits[] = {1000, 5000, 10000, 50000, 100000, 500000}, emeralds[] = {10, 40, 70, 250, 450, 1500};
    for (int i = 0; i < 6; ++i)
      points += Format(R"({3}{{"Key": "creditsToEmeraldsCreditsPlateau0{0}", "value": {1}}},)"
                       R"({{"Key": "creditsToEmeraldsEmeraldsPlateau0{0}", "value": {2}}})",
                       i + 1, credits[i], emeralds[i], i == 0 ? "" : ",");
    return "{\"custom\": [" + points + "]}";
  }

  std::vector<int> Balance() const {
    const auto& owned = *Get<CurrencyComponent>();
    return {owned.Credits, owned.EMeralds, owned.TYP, owned.REP};
  }
  Ptr<CheckBalanceData> Price(int credits, int emeralds = 0, int typ = 0, int rep = 0) {
    auto check = New<CheckBalanceData>();
    check->Action = NewEvent(BuildAction::BuildConstruction, action);
    check->FailedAction = NewEvent(building::BuildingContextMenuEvent::OnBuildAbort);
    check->CreditsCost = credits;
    check->EmeraldsCost = emeralds;
    check->TYPCost = typ;
    check->REPCost = rep;
    return check;
  }

  Ptr<building::BuildConstructionData> action = New<building::BuildConstructionData>();
  Ptr<CurrencyContext> windows = New<CurrencyContext>();
};

TEST_F(CurrencySystemTest, LetsThroughWhatCanBePaidAndTellsWhatIsMissing) {
  const struct {
    std::vector<int> Costs;
    const char* Outcome;
    bool Fails;  // its preparations are undone at once
  } cases[] = {{{4000, 50, 5, 2}, "BuildAction.BuildConstruction", false},    {{0, 0, 0, 0}, "BuildAction.BuildConstruction", false},
               {{4001, 0, 5, 2}, "CurrencyEvent.InsufficientCredits", false}, {{0, 51, 6, 0}, "CurrencyEvent.InsufficientEmeralds", true},
               {{4001, 0, 6, 3}, "CurrencyEvent.InsufficientTYP", true},      {{4001, 0, 6, 3}, "CurrencyEvent.InsufficientREP", true}};
  for (const auto& [costs, outcome, fails] : cases) {
    SCOPED_TRACE(::testing::PrintToString(costs));
    Send(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
    const auto events = Send(CurrencyAction::CheckBalance, Price(costs[0], costs[1], costs[2], costs[3]));
    EXPECT_THAT(events, Contains(outcome));
    EXPECT_EQ(std::ranges::count(events, "BuildingContextMenuEvent.OnBuildAbort"), fails);
    if (fails) EXPECT_THAT(events, Not(Contains("CurrencyEvent.InsufficientCredits"))) << "emeralds would not help";
    const bool isPaid = std::string(outcome).starts_with("Build");
    EXPECT_EQ(std::ranges::count(events, "BuildAction.BuildConstruction"), isPaid);
    EXPECT_EQ(Balance(),
              isPaid ? std::vector({4000 - costs[0], 50 - costs[1], 5 - costs[2], 2 - costs[3]}) : std::vector({4000, 50, 5, 2}));
  }
  auto paidLater = Price(100);
  paidLater->DoNotUpdateBalanceImmediately = true;
  Send(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
  EXPECT_THAT(Send(CurrencyAction::CheckBalance, paidLater), Contains("BuildAction.BuildConstruction"));
  EXPECT_EQ(Balance()[0], 4000);
}

TEST_F(CurrencySystemTest, GainedCreditsAreWhatTheServerCounts) {
  const auto counters = Get<player::CountersComponent>();
  EXPECT_EQ(counters->GainedCredits, 1000);
  Send(CurrencyAction::AddCredits, 500);
  EXPECT_EQ(counters->GainedCredits, 1500);
  SetAccount(20000, 50, 5, 2);  // a refund or a purchase
  Send(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
  EXPECT_EQ(counters->GainedCredits, 1000);
  backend->Answers["user/counters"] = R"({"counter.cr_gained": 1700})";  // a reward that found no room
  EXPECT_THAT(Send(CurrencyAction::UpdateBalance, New<UpdateBalanceData>()), Contains("CurrencyEvent.GainedCreditsChanged"));
  EXPECT_EQ(counters->GainedCredits, 1700);
}

TEST_F(CurrencySystemTest, BoughtCreditsStayAboveTheLimit) {
  SetAccount(25000, 50, 5, 2);
  Send(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
  Send(CurrencyAction::AddCredits, 500);
  EXPECT_EQ(Balance()[0], 25000);
}

// The player lacks 500 credits, pays for them with 5 emeralds, and the action runs.
TEST_F(CurrencySystemTest, MissingCreditsCanBePaidWithEmeralds) {
  Send(CurrencyAction::CheckBalance, Price(4500));
  Step(5);
  EXPECT_THAT(Ui::Text("InsufficientCredits/Dialog/Frame/Content/Text"), ::testing::HasSubstr("500"));
  EXPECT_EQ(Ui::Text("Pay"), "5");

  SetAccount(0, 45, 5, 2);
  recorder->Events.clear();
  Ui::Tap("Pay");
  Step(2);
  EXPECT_TRUE(action->UseEmeralds);
  EXPECT_THAT(recorder->Events, Contains("BuildAction.BuildConstruction"));
  EXPECT_EQ(Balance(), (std::vector{0, 45, 5, 2}));
  EXPECT_FALSE(shell::WindowManager::Instance->IsWindowAlreadyOpen("InsufficientCredits"));
}

TEST_F(CurrencySystemTest, WhoseHqCannotHoldThePriceIsToldWhichLevelCan) {
  for (const auto& [price, advice] : {std::pair{19000, "15,000 more credits"}, {50000, "Upgrade it to level 2"}, {50001, "level 3"}}) {
    Send(CurrencyAction::CheckBalance, Price(price));
    Step(5);
    EXPECT_THAT(Ui::Text("InsufficientCredits/Dialog/Frame/Content/Text"), ::testing::HasSubstr(advice));
    Ui::Tap("Later");
    Step(5);
  }
}

TEST_F(CurrencySystemTest, DecliningUndoesWhatWasPrepared) {
  Send(CurrencyAction::CheckBalance, Price(4500));
  EXPECT_THAT(Send(CurrencyAction::CheckBalance, Price(9000)), Contains("BuildingContextMenuEvent.OnBuildAbort"))
      << "one question at a time";
  Step(5);
  recorder->Events.clear();
  Ui::Tap("Later");
  Step(2);
  EXPECT_THAT(recorder->Events, ElementsAre("BuildingContextMenuEvent.OnBuildAbort", "CurrencyAction.CancelUseEmeralds"));
  EXPECT_EQ(Balance()[0], 4000);
}

TEST_F(CurrencySystemTest, AQuestionFollowsItsPriceAndItsReason) {
  int price = 0;
  const auto ask = [&](int emeralds) {
    price = emeralds;
    ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
        "ConfirmEmeraldsAction.BuyCredits.Description", "ConfirmEmeraldsAction.BuyCredits.Title", [&] { return price; },
        core::NewEvent(BuildAction::FinishBuild, New<core::EntityIdData>()));
    Step(10);
    recorder->Events.clear();
  };
  const auto change = [&](int emeralds) {
    price = emeralds;
    Step(10);
  };
  ask(20);
  change(15);
  EXPECT_EQ(Ui::Text("Pay"), "15");
  Ui::Tap("Pay");
  Step(10);
  EXPECT_THAT(recorder->Events, Contains("BuildAction.FinishBuild"));

  for (const int gone : {0, 30}) {  // it is done, and the next one may cost more
    ask(20);
    ASSERT_TRUE(Ui::IsShown("ConfirmEmeraldsAction"));
    change(gone);
    EXPECT_FALSE(Ui::IsShown("ConfirmEmeraldsAction")) << gone;
  }
}

TEST_F(CurrencySystemTest, WhoHasTooFewEmeraldsIsToldWhatIsNeededAndWhatHeHas) {
  ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.BuyCredits.Description", "ConfirmEmeraldsAction.BuyCredits.Title", [] { return 60; },
      core::NewEvent(BuildAction::FinishBuild, New<core::EntityIdData>()));
  Step(10);
  EXPECT_FALSE(Ui::IsShown("ConfirmEmeraldsAction"));
  EXPECT_EQ(Ui::Text("Price/Number"), "60");
  EXPECT_EQ(Ui::Text("Owned/Number"), "50");
}

}  // namespace vantor::currency
