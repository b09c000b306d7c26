#pragma once
#include "engine/Widgets/Button.h"

namespace vantor::friends {

// Presses and releases the button on its object once, without clicking it. This draws the eye to a window's first tab.
class SetButtonPressedAtStart : public Behaviour {
 public:
  void OnStart() override {
    const auto button = GetObject().Get<Button>();
    if (!button) return;
    button->OnPress(button->GetScreenCentre());
    button->OnRelease(false);
  }
  FIELDS(SetButtonPressedAtStart, BASE(Behaviour))
};

}  // namespace vantor::friends
