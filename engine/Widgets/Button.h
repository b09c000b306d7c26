#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Widgets/Panel.h"
#include "engine/Widgets/TouchTarget.h"

namespace vantor::engine {

// A tappable widget. It shrinks while pressed and turns grey while disabled. A tap also sends OnClick to the behaviours on its object.
class Button : public Panel, public TouchTarget {
 public:
  Button() { Style = ""; }

  bool Toggles = false;  // a second tap undoes the first, so one in haste doesn't count
  Event<> Clicked;
  static inline Event<> AnyClicked;  // raised for every visible button
  Event<bool> PressChanged;          // pressed or released
  virtual void Click();              // simulates a tap
  bool IsPressed() const { return isPressed; }

  float GetBounce() const override;
  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }
  void OnHidden() override { OnRelease(false); }

  bool CanPress() const override { return true; }
  void OnPress(glm::vec2 point) override;
  void OnRelease(bool isTap) override;
  FIELDS(Button, BASE(Panel), Toggles, Click)

 private:
  bool isPressed = false;
  double changedAt = -1;  // time of the last press or release, in real seconds
};

}  // namespace vantor::engine
