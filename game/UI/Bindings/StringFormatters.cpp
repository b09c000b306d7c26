/*
 * Computes the formatted text from the bound pattern and the values of the resolved sources.
 */
#include "game/UI/Bindings/StringFormatters.h"

#include "engine/Binding/Conversion.h"

namespace vantor::ui {

std::string StringFormatter::Compute() const {
  const auto pattern = ValueOf(FormatStringBinding);
  std::vector<engine::Value> values;
  // A skipped source moves the later ones down: if the second of three is unresolved, the third
  // fills {1}.
  for (const auto& source : GetSources())
    if (source->GetOwner()) values.push_back(source->GetValue());
  if (pattern.empty() || values.empty()) return pattern;
  try {
    return FormatValues(pattern, values);
  } catch (const FormatError& error) {
    Console::Error(std::string("Exception formatting value: ") + error.what());
    // A bad pattern keeps the previous text.
    return Value;
  }
}

}  // namespace vantor::ui
