#pragma once
#include "engine/Widgets/ScrollView.h"
#include "engine/Widgets/WidgetBindings.h"

namespace vantor::automissions {

// Lets the list on its object scroll only while its value is true.
class ScrollableBinding : public engine::BooleanBinding {
 public:
  FIELDS(ScrollableBinding, BASE(engine::BooleanBinding))

 protected:
  void ApplyNewValue(bool value) override { GetObject().Get<engine::ScrollView>()->Vertical = value; }
};

}  // namespace vantor::automissions
