#pragma once
#include "engine/Widgets/Panel.h"

namespace vantor::engine {

// A panel that hides all widgets below it, but not the 3D scene: for a screen whose background is a camera of its own.
class Cover : public Panel {
 public:
  static inline Ref<Cover> Current;  // the one that is shown, or null
  FIELDS(Cover, BASE(Panel))

 protected:
  void OnShown() override { Current = this; }
  void OnHidden() override {
    if (Current == this) Current = nullptr;
  }
};

}  // namespace vantor::engine
