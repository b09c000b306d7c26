/*
 * Loads settings from an XML file in a temporary folder, found by the name of the settings class,
 * first with a valid value and then with a broken one.
 */
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "game/Core/GameSettings.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::shell {

struct CraneSettings : GameSettings {
  float Height = 1;
  FIELDS(CraneSettings, Height)
};

TEST(GameSettingsTest, ComeFromTheFileNamedAfterTheirClass) {
  TemporaryFolder folder;
  Files files(folder.Path);
  files.Write("settings/CraneSettings.xml", "<CraneSettings Height='2.5'/>");
  Resources::SetRoot(folder.Path);
  EXPECT_EQ(GameSettings::LoadSettings<CraneSettings>()->Height, 2.5f);

  std::string logged;
  // The sink must exist before the second load to catch its message.
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { logged = line; });
  files.Write("settings/CraneSettings.xml", "<CraneSettings Height='high'/>");
  // A value that cannot be read yields no settings at all, rather than ones with the default
  // height of 1.
  EXPECT_FALSE(GameSettings::LoadSettings<CraneSettings>());
  EXPECT_THAT(logged, testing::HasSubstr("Could not load 'CraneSettings' settings"));
}

}  // namespace vantor::shell
