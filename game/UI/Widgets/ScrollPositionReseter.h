#pragma once
#include "engine/Widgets/ScrollView.h"

namespace vantor::ui {

// Lets the ScrollView on or above its object begin at its start each time it is shown.
class ScrollPositionReseter : public Behaviour {
 public:
  void OnEnable() override { GetObject().GetInParents<ScrollView>()->SetOffset({0, 0}); }
  FIELDS(ScrollPositionReseter, BASE(Behaviour))
};

}  // namespace vantor::ui
