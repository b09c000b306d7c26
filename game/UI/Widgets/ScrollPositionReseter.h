#pragma once
#include "engine/Widgets/ScrollView.h"

namespace vantor::ui {

// Resets the ScrollView on its object or an ancestor to the start each time it is shown.
class ScrollPositionReseter : public Behaviour {
 public:
  void OnEnable() override { GetObject().GetInParents<ScrollView>()->SetOffset({0, 0}); }
  FIELDS(ScrollPositionReseter, BASE(Behaviour))
};

}  // namespace vantor::ui
