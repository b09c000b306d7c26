#include "engine/Widgets/Styles.h"
#include "game/Features/Supervisors/Data/Reminders.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using supervisors::SupervisorsEvent;

struct SupervisorsTest : Story {
  struct Taps : Object {
    int Count = 0;
    void OnTap() { ++Count; }
  };

  const std::string text = "Errands.Nothing";
};

TEST_F(SupervisorsTest, TheBigOneIgnoresTapsForASecond) {
  const auto taps = New<Taps>();
  Events()->RegisterListener({SupervisorsEvent::SupervisorBigClicked, taps.Get(), &Taps::OnTap});
  Send(SupervisorsEvent::ShowHint, text);
  for (const int expected : {0, 1}) {
    GameDriver::Step(15);
    Ui::Tap("HUD_Supervisor/Big");
    EXPECT_EQ(taps->Count, expected);
  }
}

TEST_F(SupervisorsTest, TheSmallOneReplacesHimKeepsHisTextAndLeavesAfterTenSeconds) {
  Send(SupervisorsEvent::ShowHint, text);
  Send(SupervisorsEvent::ShowHintSmallWithAutoSkip);
  GameDriver::Step(9 * 30);
  EXPECT_FALSE(Ui::IsShown("HUD_Supervisor/Big"));
  EXPECT_TRUE(Ui::IsShown("Corner/Small"));
  EXPECT_EQ(GameDriver::Read("RescueBase.Supervisors.HintText"), Value(text));
  GameDriver::Step(2 * 30);
  EXPECT_FALSE(Ui::IsShown("Corner/Small"));
}

TEST_F(SupervisorsTest, WindowsCoverAStandingReminderButNoOtherHint) {
  for (const auto& [hint, isCovered] : {std::pair<std::string, bool>{supervisors::ResearchReminder, true}, {text, false}}) {
    Send(SupervisorsEvent::ShowHintSmall, hint);
    GameDriver::Settle();
    EXPECT_EQ(Styles::Layer(Ui::Find("HUD_Supervisor/Corner")->Order) < Styles::Layer("window"), isCovered) << hint;
  }
}

TEST_F(SupervisorsTest, AReminderLeavesWithTheHud) {
  Send(SupervisorsEvent::ShowHintSmall, std::string(supervisors::ResearchReminder));
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Corner/Small"));
  Ui::Tap("HUD_HQ/Side/Achievements");
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Corner/Small"));
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Corner/Small"));
}

}  // namespace vantor::test
