#pragma once
#include "engine/Binding/CommandBinding.h"
#include "engine/Widgets/Widget.h"

namespace vantor::ui {

// Calls a command with the place of its widget on the screen, so that a menu can open there.
class TapPlaceCommand : public CommandBinding {
 public:
  void OnClick() {
    if (IsActive()) InvokeCommand(glm::vec3(GetObject().Get<Widget>()->GetScreenCentre(), 0));
  }
  FIELDS(TapPlaceCommand, BASE(CommandBinding), OnClick)
};

}  // namespace vantor::ui
