#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::constructions {

// Formats seconds as a clock time in its object's label: "0:09", "4:30", "2:05:00".
class RemainingTimeBinding : public NumericBinding {
 public:
  static std::string ToClock(int seconds);
  FIELDS(RemainingTimeBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double seconds) override;
};

}  // namespace vantor::constructions
