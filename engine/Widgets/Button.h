#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Widgets/Panel.h"
#include "engine/Widgets/TouchTarget.h"

namespace vantor::engine {

// Can be tapped. It gives in under the finger and turns grey while it can't be used.
// Behaviours on its object hear of a tap by an OnClick of their own, too.
class Button : public Panel, public TouchTarget {
 public:
  Button() { Style = ""; }

  Event<> Clicked;
  static inline Event<> AnyClicked;  // some button that can be seen
  Event<bool> PressChanged;          // a finger came or left
  virtual void Click();              // as a finger does
  bool IsPressed() const { return isPressed; }

  BeginGroup GetGroup() const override;
  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }
  void OnHidden() override { OnRelease(false); }

  bool CanPress() const override { return true; }
  void OnPress(glm::vec2 point) override;
  void OnRelease(bool isTap) override;
  FIELDS(Button, BASE(Panel), Click)

 private:
  bool isPressed = false;
  double changedAt = -1;  // when a finger came or went, in real seconds
};

}  // namespace vantor::engine
