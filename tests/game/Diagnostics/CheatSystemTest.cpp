#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"
#include "tests/Support/GameDriver.h"

namespace vantor::diagnostics {

using test::GameDriver;
using test::Ui;

TEST(CheatSystemTest, DevelopersGiveThemselvesWhatTheyNeed) {
  Device::Current().IsDevelopmentBuild = true;
  GameDriver::Start();
  GameDriver::ReachHq();
  Ui::Press("F9");
  GameDriver::Until([] { return Ui::IsShown("Performance/Panel/Buttons/AddCredits"); });
  const auto read = [](const char* path) { return GameDriver::Read(path).As<int>(); };
  const int credits = read("RescueBase.Region.Credits"), emeralds = read("RescueBase.Region.EMeralds");
  Ui::Tap("Performance/Panel/Buttons/AddCredits/100");
  Ui::Tap("Performance/Panel/Buttons/AddEmeralds/100");
  Ui::Tap("Performance/Panel/Buttons/AddExperience/100");
  GameDriver::Until(
      [&] { return read("RescueBase.Region.Credits") == credits + 100 && read("RescueBase.Region.EMeralds") == emeralds + 100; });
  GameDriver::Until([&] { return read("Player.Level") == 2; });

  Ui::Tap("Performance/Panel/Buttons/DumpInstances");
  EXPECT_THAT(Files::Persistent().Read("instances.rtf").value_or(""), testing::HasSubstr("ExperienceBoostComponent; 1; 0; +1"));
  Input::Feed({.Keys = {{"Left Shift", true}, {"3", true}}});
  GameDriver::Step();
  EXPECT_EQ(Time::GetScale(), 4);
}

}  // namespace vantor::diagnostics
