#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::engine {

// Works a value out of what its paths give, and offers it to the bindings that name its object as their Provider.
class DataProvider : public PathBinding {
 public:
  Property<engine::Value> Value;

  void UpdateValue() { Value = Compute(); }
  FIELDS(DataProvider, BASE(PathBinding), Value)

 protected:
  virtual engine::Value Compute() const = 0;
  void Apply() override { UpdateValue(); }
};

// Applies a value of exactly one type: anything else is an error in the screen. None counts as the type's default.
template <class T>
class ValueSetter : public PathBinding {
 protected:
  virtual void OnValueChanged(const T& value) = 0;
  void Apply() override {
    const auto value = GetValue();
    OnValueChanged(value.IsNone() ? T() : value.template As<T>());
  }
};

}  // namespace vantor::engine
