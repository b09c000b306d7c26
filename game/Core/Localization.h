#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Core/TextFormat.h"
#include "game/Core/TextTable.h"

namespace vantor::core {

// The game's texts in the player's language. They come from the tables in content/texts.
class Localization {
 public:
  static const std::vector<std::string> SupportedLanguages;  // "English", "German" …

  // At first the language that the player chose once, or the device's, or English.
  static const std::string& GetLanguage();
  static void SetLanguage(const std::string& language);        // stays chosen at the next start
  static inline Event<const std::string&> LanguageChanged;     // after the screens have their new texts
  static void Set(const std::string& name, TextTable::Texts);  // these texts in place of all others, as a language of this name

  // The text under "KEY Mobile", or else under "KEY"; in English where the language has none; "{KEY}" when there is none at all.
  static std::string Get(const std::string& key);
  static bool Exists(const std::string& key);
  // The text with its placeholders filled; throws where it asks for more.
  template <class... Arguments>
  static std::string Format(const std::string& key, const Arguments&... arguments) {
    return engine::Format(Get(key), arguments...);
  }
};

}  // namespace vantor::core

namespace vantor {
using core::Localization;
}
