#include "game/Core/Localization.h"
#include "game/Diagnostics/Tools/ChooseOperationOutcomeContext.h"
#include "game/Features/Accounts/Contexts/LoginWindowContext.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/WindowManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "tests/stories/HqFixture.h"

namespace vantor::test {

// Visits the screens that no feature's story passes, so that they are proofread too.
struct SightseeingTest : HqFixture {
  void SetUp() override {}

  static void EnterAsAdvancedPlayer() {
    GameDriver::StoreRichPlayer();
    Enter();
    GameDriver::Settle();
  }
  static void LookAt(const std::string& name) {
    GameDriver::Settle();
    GameDriver::Picture(name);
  }
  static void LookAtAndClose(const std::string& windowId, const std::string& suffix = "") {
    GameDriver::Until([&] { return GameDriver::IsOpen(windowId); }, 200);
    LookAt(windowId + suffix);
    Ui::Press("Escape");
    GameDriver::Settle();
    EXPECT_FALSE(GameDriver::IsOpen(windowId)) << windowId;
  }
  static void Press(const std::string& button) {
    Ui::Step(1.1f);  // the HUD takes one press per second
    Story::Press(button);
  }
};

TEST_F(SightseeingTest, TheIntro) {
  Enter();
  shell::IntroVideoContext::PlayIntroVideo();
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  while (Ui::IsShown("IntroVideo")) {
    const auto picture = GameDriver::Read("Picture", "IntroVideo");
    GameDriver::Step(45);
    GameDriver::Picture("intro-" + picture.ToText());
    GameDriver::Until([&] { return !Ui::IsShown("IntroVideo") || GameDriver::Read("Picture", "IntroVideo") != picture; });
  }
}

TEST_F(SightseeingTest, TheHqOfANewPlayer) {
  Enter();
  LookAt("hq-new");
  Press("HUD_HQ/Side/Settings");
  LookAt("hq-settings");
  Press("HUD_HQ/Side/Settings");
  Press("HUD_HQ/Roads");
  LookAt("hq-roads");
  Press("HUD_HQ/Roads");
  Choose("B_DEPOT_F_CAR_RW", 400, {165, 115}, GridRotation::East);
  GameDriver::Settle();
  LookAt("hq-placing");
  TapRingMenu(Localization::Get("RingMenu.Confirm"));
  GameDriver::Until([] { return Find("B_DEPOT_F_CAR_RW")->GetConstructionId() > 0; });
  Tap(*Find("B_DEPOT_F_CAR_RW"));
  LookAt("hq-site");
}

TEST_F(SightseeingTest, TheHqOfAnAdvancedPlayer) {
  EnterAsAdvancedPlayer();
  LookAt("hq-advanced");
  Select("B_HQ");
  LookAt("hq-ring-menu");
  Ui::Press("Escape");
  Press("HUD_HQ/PlayerBar");
  LookAt("PlayerProfile-advanced");
  Press("Buttons/Flag");
  LookAtAndClose("SelectFlag");
}

TEST_F(SightseeingTest, WhatTheHudOpensForAnAdvancedPlayer) {
  EnterAsAdvancedPlayer();
  for (const auto& [button, windowId] : {std::pair{"Units", "RescueTeamOverview"},
                                         {"Shop", "Shop"},
                                         {"Side/Achievements", "AchievementOverview"},
                                         {"Errands", "AutoMissionOverview"},
                                         {"Side/Friends", "TabMenu_Friends"},
                                         {"Side/DailyScore", "DailyScore"},
                                         {"Operations", "OperationMap"},
                                         {"Side/Leaderboards", "Leaderboards"}}) {
    Press(std::string("HUD_HQ/") + button);
    LookAtAndClose(windowId, "-advanced");
    if (GameDriver::IsOpen("InfoScreen04")) Ui::Press("Escape");  // explains the seasons after the first look at them
  }
}

TEST_F(SightseeingTest, TheListsOfAnAdvancedPlayer) {
  EnterAsAdvancedPlayer();
  Press("HUD_HQ/Shop");
  GameDriver::Settle();
  Ui::Tap("Overview/Categories/Building");
  for (const auto* tab : {"Building", "Decoration", "Consumables", "Currency"}) {
    GameDriver::Settle();
    Ui::Tap(std::string("Tabs/Offers/Row/") + tab);
    LookAt(std::string("Shop-advanced-") + tab);
  }
  Ui::Press("Escape");
  GameDriver::Settle();
  for (const auto& category : Root()->Help->Root->Children) {
    category->Open();
    LookAtAndClose(category->WindowId, "-advanced-" + category->Name.Get());
  }
}

TEST_F(SightseeingTest, TheAnnouncements) {
  Enter();
  for (const int number : {1, 2, 3, 4, 5, 6, 20, 21}) {
    Send(ui::MenuBarUIEvent::OpenInfoScreenNumber, number);
    LookAtAndClose(Format("InfoScreen{0:00}", number));
  }
}

TEST_F(SightseeingTest, TheShortages) {
  Enter();
  using Price = currency::CheckBalanceData;
  for (const auto& [cost, windowId] : {std::pair{&Price::CreditsCost, "InsufficientCredits"},
                                       {&Price::EmeraldsCost, "InsufficientEmeralds"},
                                       {&Price::TYPCost, "InsufficientTYP"},
                                       {&Price::REPCost, "InsufficientREP"}}) {
    const auto price = New<Price>();
    (*price).*cost = 12'500;
    price->Action = price->FailedAction = NewEvent(BuildingContextMenuEvent::OnBuildAbort);
    Send(currency::CurrencyAction::CheckBalance, price);
    LookAtAndClose(windowId);
  }
}

TEST_F(SightseeingTest, TheHelpOnEachStatue) {
  Enter();
  for (const auto& [typeId, department] :
       {std::pair{"FIREFIGHTER", "Fire"}, {"POLICE", "Police"}, {"MEDIC", "Medical"}, {"TECH", "Engineer"}}) {
    help::HelpContext::OpenConstructionHelp(Format("D_STATUE_{0}_01", typeId));
    LookAtAndClose(Format("HelpStatue{0}department", department));
  }
}

TEST_F(SightseeingTest, TheLoginWithoutACompanionPlatform) {
  Enter();
  accounts::LoginWindowContext::Open();
  LookAt("login-as-guest");
}

TEST_F(SightseeingTest, TheDevelopersChoiceOfAnOutcome) {
  using Chooser = diagnostics::ChooseOperationOutcomeContext;
  Enter();
  shell::WindowManager::Instance->OpenWindow(Chooser::ChooseOperationOutcomeWindowId, New<Chooser>());
  LookAt("outcome-chooser");
}

}  // namespace vantor::test
