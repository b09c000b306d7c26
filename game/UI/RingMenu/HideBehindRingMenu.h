#pragma once
#include "engine/Widgets/Widget.h"
#include "game/UI/ScreenPlan.h"

namespace vantor::ui {

// Hides a sign of the scene while a ring menu lies on it: what still shows between the buttons tells nothing.
class HideBehindRingMenu : public Behaviour {
 public:
  void OnUpdate() override {
    auto& widget = *GetObject().Get<Widget>();
    widget.Alpha = ScreenPlan::Get().IsTakenBy(ScreenRank::RingMenu, widget.GetScreenArea()) ? 0.f : 1.f;
  }
  FIELDS(HideBehindRingMenu, BASE(Behaviour))
};

}  // namespace vantor::ui
