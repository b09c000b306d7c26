/*
 * Binds a command as the first source and, if there is an argument path, its value as the second.
 * Invoking reads the argument at that moment.
 */
#include "engine/Binding/CommandBinding.h"

#include "engine/Core/TextValue.h"

namespace vantor::engine {

std::vector<std::string> CommandBinding::ReferencedPaths() const {
  if (ArgumentPath.empty()) return {Path};
  // GetArgument relies on this order.
  return {Path, ArgumentPath};
}

void CommandBinding::Bind() {
  PathBinding::Bind();
  // Without an owner the path is merely unresolved, which is no error.
  if (!GetSources().empty() && GetSources().front()->GetOwner() && !GetSources().front()->IsCommand())
    Console::Error(GetObject().GetPath() + ": " + Path + " is no command.");
}

void CommandBinding::InvokeCommand() { InvokeCommand(GetArgument()); }

void CommandBinding::InvokeCommand(const Value& argument) {
  if (GetSources().empty()) return;
  const auto command = GetSources().front();  // a copy, because the command may rebind this
  command->Invoke(argument);
}

Value CommandBinding::GetArgument() const {
  // The bound value wins over the fixed text. Otherwise "3" is passed as an integer and "abc" as a
  // string.
  if (GetSources().size() > 1) return GetSources()[1]->GetValue();
  const auto number = ParseNumber<int>(Argument);
  return number ? Value(*number) : Value(Argument);
}

}  // namespace vantor::engine
