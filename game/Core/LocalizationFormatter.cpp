#include "game/Core/LocalizationFormatter.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "game/Core/Localization.h"

namespace vantor::core {

static const std::string mark = "§(noloca) ";

// An amount comes first, as in "5000 Currency.Credits", and gets its thousands grouped. A number behind the text is a code.
static std::string LocalizePiece(const std::string& piece, bool isFirst) {
  const auto number = ParseNumber<int>(piece);
  if (number && isFirst && std::abs(*number) >= 1000) return Format("{0:N0}", *number);
  return piece.empty() || number ? piece : Localization::Get(piece);
}

std::string LocalizationFormatter::Unchanged(const std::string& text) { return mark + text; }

std::string LocalizationFormatter::GetLocalizedValue(const std::string& text) {
  if (text.starts_with(mark)) return text.substr(mark.size());
  std::string result;
  for (const auto& piece : Split(text, ' ')) {
    const bool isFirst = result.empty();
    if (!isFirst) result += ' ';
    result += LocalizePiece(piece, isFirst);
  }
  return result;
}

}  // namespace vantor::core
