#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::engine {

// Binds to a command: a method listed in the FIELDS of the context's class.
class CommandBinding : public PathBinding {
 public:
  std::string Argument;      // an integer or a string
  std::string ArgumentPath;  // or a value of the context; "." is the context itself

  void InvokeCommand();
  void InvokeCommand(const Value& argument);  // overrides the configured argument
  std::vector<std::string> ReferencedPaths() const override;
  FIELDS(CommandBinding, BASE(PathBinding), Argument, ArgumentPath)

 protected:
  void Bind() override;

 private:
  Value GetArgument() const;
};

}  // namespace vantor::engine
