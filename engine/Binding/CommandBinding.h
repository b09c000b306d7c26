#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::engine {

// Knows a command of the context: a method in the FIELDS of its class.
class CommandBinding : public PathBinding {
 public:
  std::string Argument;      // a whole number or a text
  std::string ArgumentPath;  // or a value of the context; "." is the context itself

  void InvokeCommand();
  void InvokeCommand(const Value& argument);  // in place of the given one
  std::vector<std::string> ReferencedPaths() const override;
  FIELDS(CommandBinding, BASE(PathBinding), Argument, ArgumentPath)

 protected:
  void Bind() override;

 private:
  Value GetArgument() const;
};

}  // namespace vantor::engine
