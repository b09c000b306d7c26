#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Core/TextFormat.h"
#include "game/Core/TextTable.h"

namespace vantor::core {

// The game's texts in the player's language. They come from the tables in content/texts.
class Localization {
 public:
  static const std::vector<std::string> SupportedLanguages;  // "English", "German" …

  // Initially the player's stored choice, or else the device's language, or else English.
  static const std::string& GetLanguage();
  static void SetLanguage(const std::string& language);        // also stores the choice
  static inline Event<const std::string&> LanguageChanged;     // raised after the screens have their new texts
  static void Set(const std::string& name, TextTable::Texts);  // replaces all texts with these, as a language of this name

  // The text under "KEY Mobile", or else under "KEY". Falls back to English, and then to "{KEY}".
  static std::string Get(const std::string& key);
  static bool Exists(const std::string& key);
  // The text with its placeholders filled; throws if arguments are missing.
  template <class... Arguments>
  static std::string Format(const std::string& key, const Arguments&... arguments) {
    return engine::Format(Get(key), arguments...);
  }
};

}  // namespace vantor::core

namespace vantor {
using core::Localization;
}
