#include "game/UI/MessageText.h"

#include "engine/Core/TextValue.h"
#include "game/Core/LocalizationFormatter.h"

namespace vantor::ui {

static std::string Translate(std::string text) {
  const auto isUnknown = [](const std::string& word) { return core::LocalizationFormatter::GetLocalizedValue(word) == "{" + word + "}"; };
  const auto words = Split(text, ' ');
  if (isUnknown(words.front()) && !text.starts_with(core::LocalizationFormatter::Unchanged(""))) return text;
  // An error code without a text of its own shows as its number.
  if (constexpr std::string_view suffix = "-Error"; text.ends_with(suffix) && isUnknown(words.back()))
    text.resize(text.size() - suffix.size());
  return core::LocalizationFormatter::GetLocalizedValue(text);
}

std::string MessageText::Write(const std::string& text, const std::string& substitute) {
  return ReplaceAll(Translate(text), "{0}", substitute);
}

engine::Value MessageText::Compute() const {
  const auto& sources = GetSources();
  if (sources.size() < 2) return {};
  return Write(sources[0]->GetValue().AsOr<std::string>(""), sources[1]->GetValue().AsOr<std::string>(""));
}

}  // namespace vantor::ui
