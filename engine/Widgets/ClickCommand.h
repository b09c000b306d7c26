#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Widgets/Button.h"

namespace vantor::engine {

// Calls a command of the context when the button on its object is tapped, or the field there is submitted.
class ClickCommand : public PathBinding {
 public:
  std::string Argument;      // a whole number or a text
  std::string ArgumentPath;  // or a value of the context; "." is the context itself

  std::vector<std::string> ReferencedPaths() const override;
  void OnClick();
  void OnSubmit() { OnClick(); }
  FIELDS(ClickCommand, BASE(PathBinding), Argument, ArgumentPath, OnClick, OnSubmit)

 private:
  Value ReadArgument() const;
};

}  // namespace vantor::engine
