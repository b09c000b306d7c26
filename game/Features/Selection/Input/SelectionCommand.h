#pragma once
#include "engine/Binding/CommandBinding.h"

namespace vantor::selection {

// Calls a command when the player taps its object, or one below it, while constructions can be selected.
class SelectionCommand : public CommandBinding {
 public:
  void OnSelect() { InvokeCommand({}); }
  FIELDS(SelectionCommand, BASE(CommandBinding))
};

// Calls a command at every tap on its object, whatever the player is doing.
class OnTapBinding : public CommandBinding {
 public:
  void OnTap() { InvokeCommand({}); }
  FIELDS(OnTapBinding, BASE(CommandBinding), OnTap)
};

}  // namespace vantor::selection
