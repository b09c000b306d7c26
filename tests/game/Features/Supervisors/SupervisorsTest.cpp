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

TEST_F(SupervisorsTest, AReminderInterruptsNobodyMakesRoomForWindowsAndComesOnce) {
  const auto isReminding = [] {
    return Ui::IsShown("Corner/Small") && GameDriver::Read("Supervisors.HintText") == Value(std::string("Vantor_CAN_BUILD_RESARCH"));
  };
  GameDriver::Kill();
  GameDriver::StoreRichPlayer();
  Enter();
  GameDriver::Until(isReminding, 3000);
  Ui::Tap("HUD_HQ/Side/Achievements");
  GameDriver::Until([&] { return !isReminding(); }, 10);
  Ui::Press("Escape");
  Send(SupervisorsEvent::ShowHintSmall, text);
  GameDriver::Step(100);
  EXPECT_FALSE(isReminding());
  Send(SupervisorsEvent::DismissHint);
  GameDriver::Until(isReminding);
  GameDriver::Step(30);  // it slides in
  Ui::Tap("Corner/Small");
  GameDriver::Step(3000);
  EXPECT_FALSE(isReminding());
}

}  // namespace vantor::test
