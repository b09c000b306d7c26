#pragma once
#include <string_view>

#include "engine/Core/Enum.h"

namespace vantor::engine {

ENUM(SystemLanguage, Afrikaans, Arabic, Basque, Belarusian, Bulgarian, Catalan, Chinese, Czech, Danish, Dutch, English, Estonian, Faroese,
     Finnish, French, German, Greek, Hebrew, Hungarian, Icelandic, Indonesian, Italian, Japanese, Korean, Latvian, Lithuanian, Norwegian,
     Polish, Portuguese, Romanian, Russian, SerboCroatian, Slovak, Slovenian, Spanish, Swedish, Thai, Turkish, Ukrainian, Vietnamese,
     ChineseSimplified, ChineseTraditional, Unknown)

// The ISO 639-1 code in upper case: "DE". Languages without one fall back to English.
std::string_view ToLanguageCode(SystemLanguage language);

// The language of a locale such as "de_DE.UTF-8".
SystemLanguage LanguageOfLocale(std::string_view locale);

}  // namespace vantor::engine
