#pragma once
#include "engine/Input/Input.h"
#include "engine/Widgets/Button.h"

namespace vantor::diagnostics {

// Two keys that click two buttons, to try two fingers on a machine without touch.
class MockMultyTouch : public Behaviour {
 public:
  Ref<Button> Button1, Button2;
  std::string KeyCode1 = "N", KeyCode2 = "M";

  void OnUpdate() override {
    for (const auto& key : Input::GetFrame().Keys) {
      if (key.Down) continue;
      if (key.Key == KeyCode1 && Button1) Button1->Click();
      if (key.Key == KeyCode2 && Button2) Button2->Click();
    }
  }
  FIELDS(MockMultyTouch, BASE(Behaviour), Button1, Button2, KeyCode1, KeyCode2)
};

}  // namespace vantor::diagnostics
