#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "tests/Support/GameDriver.h"

namespace vantor::flags {

using test::GameDriver;

TEST(SelectFlagTest, BeginsWithTheFlagOfTheDevicesLanguage) {
  for (const auto& [language, flag] : {std::pair(SystemLanguage::English, "usa"), std::pair(SystemLanguage::Chinese, "china"),
                                       std::pair(SystemLanguage::German, "deutschland"), std::pair(SystemLanguage::Finnish, "deutschland")})
    EXPECT_EQ(SelectFlagContext::GetFlagByRegion(language), flag);
}

TEST(SelectFlagTest, OffersHiddenFlagsWithTheirDecorations) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto flags = New<SelectFlagContext>();
  const auto events = GameWindowContext::GetEventManager();
  EXPECT_TRUE(flags->GetFlag("pirate")->Invisible);
  events->FireImmediately(player::PlayerEvent::PlayerFlagBuild, "D_FLAG_28");
  EXPECT_FALSE(flags->GetFlag("pirate")->Invisible);
  EXPECT_TRUE(flags->GetFlag("beer")->Invisible);

  flags->OnSelectFlag(flags->GetFlag("usa"));
  flags->OnSelectFlag(flags->GetFlag("pirate"));
  EXPECT_FALSE(flags->GetFlag("usa")->IsSelected);
  flags->OnAccept();
  GameDriver::Step(3);
  EXPECT_EQ(flags->CurrentFlag.Get(), flags->GetFlag("pirate"));
}

}  // namespace vantor::flags
