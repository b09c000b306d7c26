#include "engine/Scene/Time.h"
#include "game/Shell/WindowUtils.h"
#include "tests/Support/Story.h"

namespace vantor::test {

struct PauseStoryTest : testing::Test {};

TEST_F(PauseStoryTest, ADialogAboveTheOptionsDoesNotResumePlay) {
  GameDriver::StartOperation("001_E");
  GameDriver::Settle();
  Story::PressHud("Settings");
  Story::Press("SettingsPanel/Options");
  EXPECT_EQ(Time::GetScale(), 0);
  WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.HqTooLow");
  GameDriver::Until([] { return Ui::IsShown("Information"); });
  GameDriver::Settle();
  Ui::Tap("Okay");
  GameDriver::Settle();
  EXPECT_EQ(Time::GetScale(), 0);
  Story::Press("Options/Dialog/Frame/Close");
  EXPECT_EQ(Time::GetScale(), 1);
}

}  // namespace vantor::test
