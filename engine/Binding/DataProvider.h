#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::engine {

// Computes a value from its paths, for the bindings that name its object as their Provider.
class DataProvider : public PathBinding {
 public:
  Property<engine::Value> Value;

  void UpdateValue() { Value = Compute(); }
  FIELDS(DataProvider, BASE(PathBinding), Value)

 protected:
  virtual engine::Value Compute() const = 0;
  void Apply() override { UpdateValue(); }
};

}  // namespace vantor::engine
