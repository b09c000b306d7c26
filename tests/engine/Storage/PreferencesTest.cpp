#include <gmock/gmock.h>

#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"

namespace vantor::engine {

TEST(PreferencesTest, SurviveARestart) {
  Preferences::Set("Volume.Music", 0.1f);
  Preferences::Set("Whole", 1.f);
  Preferences::Set("Level", -3);
  Preferences::Set("Language", "Français \"\xff\"");
  Preferences::Set("Gone", 1);
  Preferences::Save();
  Preferences::Delete("Gone");
  Preferences::Save();
  Preferences::Set("Unsaved", 1);
  Preferences::Load();

  EXPECT_EQ(Preferences::Get("Volume.Music", 1.f), 0.1f);
  EXPECT_EQ(Preferences::Get("Whole", 2.f), 1.f);
  EXPECT_EQ(Preferences::Get("Level", 0), -3);
  EXPECT_EQ(Preferences::Get("Language", ""), "Français \"\uFFFD\"");
  EXPECT_EQ(Preferences::Get("Level", "a text"), "a text");  // what is stored is a number
  EXPECT_FALSE(Preferences::Has("Gone"));
  EXPECT_FALSE(Preferences::Has("Unsaved"));

  Preferences::DeleteAll();
  Preferences::Save();
  Preferences::Load();
  EXPECT_FALSE(Preferences::Has("Level"));
}

TEST(PreferencesTest, ADamagedFileIsPutAside) {
  for (const char* damaged : {"", "{\"Level\": 1", "[1]"}) {
    Files::Persistent().Write("preferences.json", damaged);
    Preferences::Load();
    EXPECT_EQ(Preferences::Get("Level", 7), 7);
    EXPECT_THAT(Files::Persistent().Read("preferences.json.damaged"), testing::Optional(std::string(damaged)));
    Files::Persistent().Delete("preferences.json.damaged");
  }
  Preferences::Set("Level", 2);
  Preferences::Save();
  Preferences::Load();
  EXPECT_EQ(Preferences::Get("Level", 7), 2);
}

TEST(PreferencesTest, WhatCouldNotBeWrittenIsTriedAgain) {
  auto& files = Files::Persistent();
  const auto folder = std::exchange(files, Files("/dev/null"));
  Preferences::Set("Level", 5);
  EXPECT_THROW(Preferences::Save(), Error);
  files = folder;
  Preferences::Save();
  Preferences::Load();
  EXPECT_EQ(Preferences::Get("Level", 0), 5);
}

}  // namespace vantor::engine
