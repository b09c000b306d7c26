#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::constructions {

// Registers its object as the entity's scene object.
class EntityGameObjectBinding : public NumericBinding {
 public:
  FIELDS(EntityGameObjectBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double entityId) override;
};

}  // namespace vantor::constructions
