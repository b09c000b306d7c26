/*
 * Keeps one text table and one current language, and looks texts up in both. The shared state is
 * created on first use, which reads the tables, chooses the language and sets the global number
 * style. Later changes go through Select, so that language, number style, stored preference and
 * screens change together.
 */
#include "game/Core/Localization.h"

#include "engine/Binding/Texts.h"
#include "engine/Core/NumberStyle.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

static const char* const preference = "Language";
static const char* const fallback = "English";

const std::vector<std::string> Localization::SupportedLanguages = {fallback, "German", "French", "Spanish", "Dutch", "Italian", "Polish"};

static bool IsSupported(const std::string& language) {
  return std::ranges::find(Localization::SupportedLanguages, language) != Localization::SupportedLanguages.end();
}

static std::string ChooseLanguage() {
  for (const auto& language : {Preferences::Get(preference, ""), ToName(Device::Current().Language)})
    if (IsSupported(language)) return language;
  return fallback;
}

static NumberStyle GetNumberStyle(const std::string& language) {
  // English and names outside the supported list, such as one given to Set, keep the default
  // style.
  if (language == fallback || !IsSupported(language)) return {};
  const bool groupsWithSpaces = language == "French" || language == "Polish";
  // 1234.5 has a no-break space after the 1 in French and Polish, and reads 1.234,5 in the other
  // languages handled here.
  return {.Thousands = groupsWithSpaces ? "\u00a0" : ".", .Point = ","};
}

static TextTable ReadTables() {
  TextTable table;
  for (const auto& file : Resources::List("texts")) table.Add(*Resources::Read(file));
  return table;
}

namespace {

struct State {
  State() { NumberStyle::Current = GetNumberStyle(Language); }

  // Find unpacks these two members by position, so their order matters. Both are initialised
  // before the constructor's body reads Language.
  TextTable Table = ReadTables();
  std::string Language = ChooseLanguage();
};

State& Current() {
  static State state;
  return state;
}

void Select(const std::string& language) {
  Current().Language = language;
  NumberStyle::Current = GetNumberStyle(language);
  // A name from Set is stored as well, but ChooseLanguage passes over it at the next start unless
  // it is a supported language.
  Preferences::Set(preference, language);
  // Comes after the new language and number style, which refreshed texts depend on.
  Texts::Refresh();
  Localization::LanguageChanged(language);
}

const std::string* Find(const std::string& key) {
  const auto& [table, language] = Current();
  const std::string mobile = key + " Mobile";
  // The language outranks the variant: in German, the plain German text is taken before the
  // English "Mobile" one.
  for (const auto& column : {language, std::string(fallback)})
    for (const auto* variant : {&mobile, &key})
      if (const auto* text = table.Find(column, *variant)) return text;
  return nullptr;
}

}  // namespace

const std::string& Localization::GetLanguage() { return Current().Language; }

void Localization::SetLanguage(const std::string& language) {
  if (language == GetLanguage()) return;
  if (!IsSupported(language)) return Logger<Localization>().LogWarning("There are no texts in the language {0}", language);
  // Set may have replaced the tables with a single language, so they are read again when the
  // requested one is absent.
  if (!Current().Table.HasLanguage(language)) Current().Table = ReadTables();
  Select(language);
}

void Localization::Set(const std::string& name, TextTable::Texts texts) {
  Current().Table = {};
  Current().Table.Add(name, std::move(texts));
  Select(name);
}

std::string Localization::Get(const std::string& key) {
  const auto* text = Find(key);
  return text ? *text : "{" + key + "}";
}

bool Localization::Exists(const std::string& key) { return Find(key) != nullptr; }

}  // namespace vantor::core
