#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::ui {

class ValueBindingBase : public PathBinding {
 public:
  virtual Event<>& ValueChanged() = 0;  // raised by real changes only
};

// A value that other behaviours on the screen compute with. The engine's bindings can show it by naming its object as their Provider.
template <class T>
class GenericValueBinding : public ValueBindingBase {
 public:
  Property<T> Value;
  Event<>& ValueChanged() override { return Value.Changed; }
  FIELDS(GenericValueBinding, BASE(PathBinding), Value)
};

// The type's default if the binding is null.
template <class T>
T ValueOf(const Ref<GenericValueBinding<T>>& binding) {
  return binding ? binding->Value.Get() : T();
}

}  // namespace vantor::ui
