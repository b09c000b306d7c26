#include <filesystem>

#include "game/Diagnostics/Tools/MockMultyTouch.h"
#include "game/Diagnostics/Tools/TakeScreenshot.h"
#include "game/Diagnostics/Tools/TestRegionStatusViewModel.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using ToolsTest = Story;

TEST_F(ToolsTest, KeysPressButtonsAndSaveNumberedScreenshots) {
  const auto rig = SceneObject::Create("Rig");
  rig->Add<diagnostics::TakeScreenshot>();
  rig->Add<diagnostics::MockMultyTouch>()->Button1 = As<Button>(Ui::Find("HUD_HQ/PlayerBar"));
  rig->Add<diagnostics::TestRegionStatusViewModel>()->Credits = 1234;
  std::vector<std::string> saved;
  diagnostics::TakeScreenshot::SaveScreen = [&](const std::filesystem::path& file, int) { saved.push_back(file.filename()); };
  const auto reported = ExpectLogged("Screenshot saved");
  GameDriver::Step();
  for (const auto* key : {"L", "L", "N"}) Ui::Press(key);
  GameDriver::Settle();
  EXPECT_THAT(saved, testing::ElementsAre("Screenshot_1.png", "Screenshot_2.png"));
  EXPECT_TRUE(GameDriver::IsOpen("PlayerProfile"));
  EXPECT_EQ(Credits(), 1234);
}

}  // namespace vantor::test
