#include "game/Core/LocalizationFormatter.h"

#include "engine/Core/TextValue.h"
#include "game/Core/Localization.h"

namespace vantor::core {

static const std::string mark = "§(noloca) ";

static bool IsNumber(std::string_view text) { return ParseNumber<int>(text).has_value(); }

std::string LocalizationFormatter::Unchanged(const std::string& text) { return mark + text; }

std::string LocalizationFormatter::GetLocalizedValue(const std::string& text) {
  if (text.starts_with(mark)) return text.substr(mark.size());
  std::string result;
  for (const auto& piece : Split(text, ' ')) {
    if (!result.empty()) result += ' ';
    result += piece.empty() || IsNumber(piece) ? piece : Localization::Get(piece);
  }
  return result;
}

}  // namespace vantor::core
