/*
 * Invokes the bound command on a tap, with the value of a second source as its argument if there
 * is one, or else the fixed Argument.
 */
#include "engine/Widgets/ClickCommand.h"

#include <charconv>

namespace vantor::engine {

std::vector<std::string> ClickCommand::ReferencedPaths() const {
  if (ArgumentPath.empty()) return {Path};
  return {Path, ArgumentPath};
}

void ClickCommand::OnClick() {
  if (!IsActive() || GetSources().empty()) return;
  const auto sources = GetSources();  // the command may bind this anew
  sources.front()->Invoke(sources.size() > 1 ? sources[1]->GetValue() : ReadArgument());
}

Value ClickCommand::ReadArgument() const {
  int number = 0;
  const auto* end = Argument.data() + Argument.size();
  const auto read = std::from_chars(Argument.data(), end, number);
  // Only text that is a number to its end becomes one: "12" does, "12a" stays text.
  return read.ptr == end && !Argument.empty() ? Value(number) : Value(Argument);
}

}  // namespace vantor::engine
