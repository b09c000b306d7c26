#include "engine/Graphics/Camera.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/EducationCenter/Components/EducationCenter.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using supervisors::SupervisorsEvent;
using tutorial::OneTimeHintEvents;

struct OneTimeHintTest : Story {
  void SetUp() override {
    GameDriver::StoreRichPlayer();
    const auto server = New<backend::mock::MockServer>();
    server->State.Registry["Hints"] = R"({"OneTimeHints": {"OneTimeHint_ConstructionArea": true, "OneTimeHint_EducationCenter": true}})";
    server->Save();
    Enter();
  }

  // Waits for the supervisor, and taps him away. Empty if he has nothing to say.
  static std::string ReadHint() {
    constexpr int patience = 120;
    GameDriver::Step(patience);
    if (!Ui::IsShown("HUD_Supervisor/Big")) return "";
    const auto text = GameDriver::Read("Supervisors.HintText").As<std::string>();
    Ui::Tap("HUD_Supervisor/Big");
    return text;
  }
};

TEST_F(OneTimeHintTest, HintsComeOneAfterAnotherAndNeverAgain) {
  GameDriver::StartOperation("001_E");
  for (const auto event : std::initializer_list<EventWith<>>{OneTimeHintEvents::CriminalAppear, OneTimeHintEvents::GaperAppear,
                                                             OneTimeHintEvents::CriminalAppear})
    Send(event);
  EXPECT_EQ(ReadHint(), "Vantor_CRIMINALTUTORIAL_01");
  EXPECT_EQ(ReadHint(), "Vantor_GAPERTUTORIAL_01");
  EXPECT_EQ(ReadHint(), "");

  GameDriver::Kill();
  Enter();
  GameDriver::StartOperation("001_E");
  Send(OneTimeHintEvents::CriminalAppear);
  EXPECT_EQ(ReadHint(), "");
}

TEST_F(OneTimeHintTest, TheBackKeyGoesOnLikeATap) {
  GameDriver::StartOperation("001_E");
  for (const auto event : std::initializer_list<EventWith<>>{OneTimeHintEvents::CriminalAppear, OneTimeHintEvents::GaperAppear})
    Send(event);
  GameDriver::Until([] { return GameDriver::Read("Supervisors.SkipEnabled").As<bool>(); }, 200);
  Ui::Press("Escape");
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  EXPECT_EQ(ReadHint(), "Vantor_GAPERTUTORIAL_01");
}

TEST_F(OneTimeHintTest, AHintStaysUntilItIsReadAndWaitsForItsScreen) {
  const std::string advice = "Vantor_ENGINEER_HINT_01", remark = "Hud.Roads.Hint";
  Send(SupervisorsEvent::ShowHintSmallWithAutoSkip, remark);  // its time runs out while the next one is read
  Press("Settings");
  Press("SettingsPanel/Options");
  Send(OneTimeHintEvents::FirstEngineer);
  EXPECT_EQ(ReadHint(), "") << "the options are open";
  Press("Close");
  GameDriver::Until([] { return Ui::IsShown("HUD_Supervisor/Big"); });
  Send(SupervisorsEvent::ShowHintSmallWithAutoSkip, remark);  // talks over it
  GameDriver::Until([] { return !Ui::IsShown("HUD_Supervisor/Big"); });
  EXPECT_EQ(ReadHint(), "") << "the player reads the remark";
  Ui::Tap("Corner/Small");
  EXPECT_EQ(ReadHint(), advice);
  EXPECT_EQ(ReadHint(), "") << "he has read it";
}

TEST_F(OneTimeHintTest, ASmallHintComesAgainIfNobodyHadTimeToReadIt) {
  Send(OneTimeHintEvents::BuildingWaterBoats);  // nothing is being placed any more
  Send(OneTimeHintEvents::NewMapArea);
  const auto isGiven = [] {
    return Ui::IsShown("Corner/Small") && GameDriver::Read("Supervisors.HintText") == Value(std::string("Vantor_TUT_NEWMAPAREA"));
  };
  GameDriver::Until(isGiven);
  Send(SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("Hud.Roads.Hint"));
  EXPECT_FALSE(isGiven());
  GameDriver::Step(30);  // it slides in
  Ui::Tap("Corner/Small");
  GameDriver::Until(isGiven);
  GameDriver::Step(30);  // it slides in
  Ui::Tap("Corner/Small");
  GameDriver::Step(3000);
  EXPECT_FALSE(isGiven());
}

// The map has no room for another event, so there is no button to ask for one.
TEST_F(OneTimeHintTest, NothingIsExplainedThatIsNotShown) {
  Send(operations::RealTimeOperationEvent::AvailableEventSlotsChanged, 0);
  Ui::Tap("HUD_HQ/Operations");
  EXPECT_EQ(ReadHint(), "Vantor_MAPTUTORIAL_01");
  GameDriver::Step(60);
  EXPECT_TRUE(Ui::IsShown("Next/Full"));
  EXPECT_FALSE(Root()->HintArrow->ShowRequestNewEventArrow);
  EXPECT_EQ(GameDriver::Read("Supervisors.HintText").As<std::string>(), "Vantor_MAPTUTORIAL_01");
}

TEST_F(OneTimeHintTest, WhatConcernsTheHqIsExplainedThereEvenAfterARestart) {
  Ui::Tap("HUD_HQ/Operations");
  EXPECT_EQ(ReadHint(), "Vantor_MAPTUTORIAL_01");
  Send(OneTimeHintEvents::FirstEngineer);
  EXPECT_EQ(ReadHint(), "");
  GameDriver::Kill();
  Enter();
  EXPECT_EQ(ReadHint(), "Vantor_ENGINEER_HINT_01");
}

TEST_F(OneTimeHintTest, NobodyIsAdvisedToDoWhatHeHasDone) {
  for (const auto advice : std::initializer_list<EventWith<>>{OneTimeHintEvents::BuildTLF, OneTimeHintEvents::UpgradeHQ,
                                                              OneTimeHintEvents::UpgradeDepot, OneTimeHintEvents::FirstEngineer})
    Send(advice);
  EXPECT_EQ(ReadHint(), "Vantor_ENGINEER_HINT_01");
}

TEST_F(OneTimeHintTest, WhoDrawsOrRemovesStreetsIsNotInterrupted) {
  Ui::Tap("HUD_HQ/Roads");
  Send(OneTimeHintEvents::FirstEngineer);
  EXPECT_EQ(ReadHint(), "");
  Ui::Tap("HUD_HQ/Roads");
  EXPECT_EQ(ReadHint(), "Vantor_ENGINEER_HINT_01");
}

TEST_F(OneTimeHintTest, TheFirstCriminalOfAnOperationIsExplained) {
  GameDriver::StartOperation("017_E");
  EXPECT_EQ(ReadHint(), "Vantor_CRIMINALTUTORIAL_01");
  EXPECT_EQ(ReadHint(), "");
}

TEST_F(OneTimeHintTest, TheEducationCenterIsShownBeforeItIsExplained) {
  GameDriver::Kill();
  const auto server = New<backend::mock::MockServer>();
  server->State.Registry["Hints"] = R"({"OneTimeHints": {"OneTimeHint_ConstructionArea": true}})";
  server->Save();
  Enter();
  GameDriver::Until([] { return Ui::IsShown("HUD_Supervisor/Big"); });
  GameDriver::Settle();
  GameDriver::Picture("hint-education");
  const glm::vec2 point = Camera::GetMain()->ToScreen(World::Find<educationcenter::EducationCenter>()->GetObject().GetPosition()).value();
  EXPECT_LT(glm::distance(point, Widgets::GetScreenSize() / 2.f), 200);
  EXPECT_EQ(ReadHint(), "Vantor_ACTIVATETRAININGSCENTERTUTORIAL_01");
}

TEST_F(OneTimeHintTest, LandIsToBeClearedOnceTheHqAllowsIt) {
  for (const auto& [hqLevel, advice] : {std::pair(1, ""), std::pair(2, "Vantor_UNLOCKCONSTRUCTIONAREA_TUT_01")}) {
    GameDriver::Kill();
    const auto server = New<backend::mock::MockServer>();
    server->Reset();
    server->State.Registry["Hints"] = R"({"OneTimeHints": {"OneTimeHint_EducationCenter": true}})";
    for (auto& [id, construction] : server->State.Constructions.Constructions)
      if (construction.TypeId == "B_HQ") construction.Level = hqLevel;
    server->Save();
    Enter();
    EXPECT_EQ(ReadHint(), advice);
  }
  GameDriver::Settle();
  Ui::Tap(Widgets::GetScreenSize() / 2.f);
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::IsOpen("ConfirmDemolish"));
  EXPECT_FALSE(Ui::IsShown("Obstacle")) << "it is in the middle";
}

TEST_F(OneTimeHintTest, WhoMissedTheLessonsHearsOfOneHelicopterAtATime) {
  GameDriver::StartOperation("001_E");
  for (const auto event :
       std::initializer_list<EventWith<>>{OneTimeHintEvents::FirefightingHelicopter, OneTimeHintEvents::RescueHelicopter})
    Send(event);
  EXPECT_EQ(ReadHint(), "");

  GameDriver::Kill();
  const auto server = New<backend::mock::MockServer>();
  server->State.Registry.erase("tutorial_special_units");
  server->Save();
  Enter();
  GameDriver::StartOperation("001_E");
  const auto& arrows = *Root()->HintArrow;
  const std::pair<std::string, const Property<bool>&> lessons[] = {
      {"Vantor_FIREFIGHTINGHELICOPTER_HINT_01", arrows.ShowFireHelicopterActive}, {"TUT_031", arrows.ShowFastAlertActive}};
  for (const auto& [text, arrow] : lessons) {
    EXPECT_EQ(ReadHint(), text);
    GameDriver::Until([&]() -> bool { return arrow; });
    GameDriver::Until([&] { return !arrow; });
  }
  EXPECT_EQ(ReadHint(), "");

  Send(OneTimeHintEvents::RescueHelicopter);
  EXPECT_EQ(ReadHint(), "Vantor_AIRAMBULANCE_HINT_01");
}

}  // namespace vantor::test
