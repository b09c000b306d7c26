#pragma once
#include "engine/Binding/TypedBindings.h"
#include "engine/Widgets/Widget.h"

namespace vantor::ui {

// Moves its object's widget between two layers of the screen.
class OrderBinding : public BooleanBinding {
 public:
  std::string True, False;
  FIELDS(OrderBinding, BASE(BooleanBinding), True, False)

 protected:
  void ApplyNewValue(bool value) override { GetObject().Get<Widget>()->Order = value ? True : False; }
};

}  // namespace vantor::ui
