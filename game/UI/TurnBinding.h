#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::ui {

// Rotates its object counter-clockwise by the bound number of degrees.
class TurnBinding : public NumericBinding {
 public:
  FIELDS(TurnBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double degrees) override { GetObject().SetEulerAngles({0, 0, -degrees}); }
};

}  // namespace vantor::ui
