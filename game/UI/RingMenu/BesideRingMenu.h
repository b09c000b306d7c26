#pragma once
#include "engine/Binding/ContextHolder.h"
#include "engine/Widgets/Button.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::ui {

// Fills the screen around the ring menu, for taps; a swipe goes on to the scene.
class BesideRingMenu : public Button {
 public:
  bool LetDragThrough() override {
    if (const auto menu = As<RingMenuContext>(ContextHolder::Find(GetObject())->GetContext())) menu->OnSwipeBeside();
    return true;
  }
  FIELDS(BesideRingMenu, BASE(Button))
};

}  // namespace vantor::ui
