#include <gtest/gtest.h>

#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"

namespace vantor::engine {

TEST(DeviceTest, SettingsReplaceSingleFigures) {
  Files::Persistent().Write("device.json", R"({"MemoryMegabytes": 1000, "Language": "German"})");
  const auto& device = Device::Current();
  EXPECT_EQ(device.MemoryMegabytes, 1000);
  EXPECT_EQ(device.Language, SystemLanguage::German);
  EXPECT_EQ(device.ApplicationVersion, "1.2.2");
  EXPECT_GT(device.ProcessorCount, 0);
  EXPECT_GT(device.ProcessorMegahertz, 0);
  EXPECT_FALSE(device.Model.empty());
}

TEST(DeviceTest, KnowsTheLanguageOfALocale) {
  const struct {
    const char* Locale;
    SystemLanguage Language;
    const char* Code;
  } cases[] = {
      {"de_DE.UTF-8", SystemLanguage::German, "DE"},
      {"en", SystemLanguage::English, "EN"},
      {"zh_TW.UTF-8", SystemLanguage::ChineseTraditional, "ZH"},
      {"zh", SystemLanguage::Chinese, "ZH"},
      {"no_NO", SystemLanguage::Norwegian, "NB"},
      {"uk_UA@latin", SystemLanguage::Ukrainian, "UK"},
      {"hr_HR", SystemLanguage::SerboCroatian, "EN"},
      {"C.UTF-8", SystemLanguage::Unknown, "EN"},
      {"", SystemLanguage::Unknown, "EN"},
  };
  for (const auto& [locale, language, code] : cases) {
    EXPECT_EQ(LanguageOfLocale(locale), language) << locale;
    EXPECT_EQ(ToLanguageCode(language), code) << locale;
  }
  EXPECT_EQ(ToLanguageCode(static_cast<SystemLanguage>(43)), "EN");
}

}  // namespace vantor::engine
