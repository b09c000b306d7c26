#pragma once
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

// Enables a behaviour while its value is true.
class EnabledBinding : public BindingUsage<bool> {
 public:
  Ref<Behaviour> Target;
  FIELDS(EnabledBinding, BASE(BindingUsage<bool>), Target)

 protected:
  void OnValueChanged(const bool& value) override {
    if (Target) Target->SetEnabled(value);
  }
};

}  // namespace vantor::ui
