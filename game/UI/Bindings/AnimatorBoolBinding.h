#pragma once
#include "engine/Animation/Animator.h"
#include "engine/Binding/TypedBindings.h"

namespace vantor::ui {

// Sets a parameter of the animator on its object.
class AnimatorBoolBinding : public BooleanBinding {
 public:
  std::string Parameter;
  FIELDS(AnimatorBoolBinding, BASE(BooleanBinding), Parameter)

 protected:
  void ApplyNewValue(bool value) override { GetObject().Get<Animator>()->SetBool(Parameter, value); }
};

}  // namespace vantor::ui
