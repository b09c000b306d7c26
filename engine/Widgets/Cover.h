#pragma once
#include "engine/Widgets/Panel.h"

namespace vantor::engine {

// A panel that hides all widgets below it, but not the 3D scene: for a screen whose background is a camera of its own.
class Cover : public Panel {
 public:
  static inline std::vector<Ref<Cover>> AllShown;  // the one that is painted last counts
  FIELDS(Cover, BASE(Panel))

 protected:
  void OnShown() override { AllShown.emplace_back(this); }
  void OnHidden() override { std::erase(AllShown, this); }
};

}  // namespace vantor::engine
