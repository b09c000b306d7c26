#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Binding/Conversion.h"

namespace vantor::engine {

// Base classes for bindings that convert the context's value to one type.

class BooleanBinding : public PathBinding {
 public:
  bool Invert = false;
  FIELDS(BooleanBinding, BASE(PathBinding), Invert)

 protected:
  virtual void ApplyNewValue(bool value) = 0;
  void Apply() override {  // with several paths, all must be true
    ApplyNewValue(std::ranges::all_of(GetSources(), [](const auto& source) { return ToBool(source->GetValue()); }) != Invert);
  }
};

class NumericBinding : public PathBinding {
 public:
  FIELDS(NumericBinding, BASE(PathBinding))

 protected:
  virtual void ApplyNewValue(double value) = 0;
  void Apply() override { ApplyNewValue(ToNumber(GetValue())); }
};

// Maps a number between two bounds to the range 0 to 1; an empty range gives 0.
class BoundedBinding : public NumericBinding {
 public:
  double Min = 0, Max = 1;
  std::string MinPath, MaxPath;  // override the constants

  std::vector<std::string> ReferencedPaths() const override;
  FIELDS(BoundedBinding, BASE(NumericBinding), Min, Max, MinPath, MaxPath)

 protected:
  virtual void ApplyNewCustomBoundsValue(double part) = 0;
  void ApplyNewValue(double value) override;
  std::pair<double, double> GetBounds() const;
};

}  // namespace vantor::engine
