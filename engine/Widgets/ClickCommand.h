#pragma once
#include "engine/Binding/CommandBinding.h"

namespace vantor::engine {

// Calls a command when the button on its object is tapped, or its text input is submitted.
class ClickCommand : public CommandBinding {
 public:
  void OnClick() {
    if (IsActive()) InvokeCommand();
  }
  void OnSubmit() { OnClick(); }
  FIELDS(ClickCommand, BASE(CommandBinding), OnClick, OnSubmit)
};

}  // namespace vantor::engine
