#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::ui {

// Turns its object as many degrees counter-clockwise as the context says.
class TurnBinding : public NumericBinding {
 public:
  FIELDS(TurnBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double degrees) override { GetObject().SetEulerAngles({0, 0, -degrees}); }
};

}  // namespace vantor::ui
