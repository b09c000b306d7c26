#pragma once
#include "game/UI/Bindings/GenericValueBinding.h"

namespace vantor::ui {

// Follows value bindings while it is enabled, starting with their current values.
template <class Base>
class ValueFollower : public Base {
 public:
  void OnEnable() override {
    for (const auto& input : GetInputs())
      if (input) input->ValueChanged().Add(this, &ValueFollower::OnInputChanged);
    OnInputChanged();
  }
  void OnDisable() override {
    for (const auto& input : GetInputs())
      if (input) input->ValueChanged().RemoveAll(this);
  }

 protected:
  using Inputs = std::vector<Ref<ValueBindingBase>>;
  virtual Inputs GetInputs() const = 0;
  virtual void OnInputChanged() = 0;
};

// Consumes a value: the last link of a binding chain.
template <class T>
class BindingUsage : public ValueFollower<Behaviour> {
 public:
  Ref<GenericValueBinding<T>> Binding;
  FIELDS(BindingUsage, BASE(Behaviour), Binding)

 protected:
  virtual void OnValueChanged(const T& value) = 0;
  Inputs GetInputs() const override { return {Binding}; }
  void OnInputChanged() override {
    if (Binding) OnValueChanged(Binding->Value);
  }
};

// A value computed from others.
template <class T>
class DerivedValueBinding : public ValueFollower<GenericValueBinding<T>> {
 protected:
  virtual T Compute() const = 0;
  void OnInputChanged() override { this->Value = Compute(); }
};

}  // namespace vantor::ui
