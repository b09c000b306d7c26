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

engine::Value MessageText::Compute() const {
  const auto& sources = GetSources();
  if (sources.size() < 2) return {};
  const auto text = Translate(sources[0]->GetValue().AsOr<std::string>(""));
  const auto substitute = sources[1]->GetValue().AsOr<std::string>("");
  return ReplaceAll(text, "{0}", substitute);
}

}  // namespace vantor::ui
