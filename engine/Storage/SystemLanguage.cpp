/*
 * Translates between languages, their two-letter codes and system locales. One table serves both
 * directions: its index is the enumeration's value, so a language inserted into one must be
 * inserted at the same place in the other.
 */
#include "engine/Storage/SystemLanguage.h"

#include <algorithm>
#include <map>

#include "engine/Core/TextValue.h"

namespace vantor::engine {

// In the order of the enumeration.
static constexpr std::string_view Codes[] = {
    "AF", "AR", "EU", "BE", "BG", "CA", "ZH", "CS", "DA", "NL", "EN", "ET", "FO", "FI", "FR", "DE", "EL", "HE", "HU", "IS", "ID", "IT",
    "JA", "KO", "LV", "LT", "NB", "PL", "PT", "RO", "RU", "EN", "SK", "SL", "ES", "SV", "TH", "TR", "UK", "VI", "ZH", "ZH", "EN",
};

std::string_view ToLanguageCode(SystemLanguage language) {
  const auto number = static_cast<size_t>(language);
  // A value beyond the table gives English too.
  return number < std::size(Codes) ? Codes[number] : "EN";
}

SystemLanguage LanguageOfLocale(std::string_view locale) {
  static const std::map<std::string_view, SystemLanguage> others = {
      {"zh_CN", SystemLanguage::ChineseSimplified},
      {"zh_SG", SystemLanguage::ChineseSimplified},
      {"zh_TW", SystemLanguage::ChineseTraditional},
      {"zh_HK", SystemLanguage::ChineseTraditional},
      {"no", SystemLanguage::Norwegian},
      {"nn", SystemLanguage::Norwegian},
      {"sr", SystemLanguage::SerboCroatian},
      {"hr", SystemLanguage::SerboCroatian},
      {"bs", SystemLanguage::SerboCroatian},
  };
  // These come first because the table can't tell them apart or lacks their code: "zh_CN.UTF-8"
  // ends here, while a plain "zh" goes on to the table and gives Chinese.
  for (const auto& [start, language] : others)
    if (locale.starts_with(start)) return language;

  const auto code = ToUpper(locale.substr(0, locale.find_first_of("_.@")));
  // The first match wins, so "EN" is English and not a later language that merely falls back to
  // it. "de_DE.UTF-8" is cut to "DE", found at 15, German.
  const auto found = std::find(std::begin(Codes), std::end(Codes), code);
  return found == std::end(Codes) ? SystemLanguage::Unknown : static_cast<SystemLanguage>(found - std::begin(Codes));
}

}  // namespace vantor::engine
