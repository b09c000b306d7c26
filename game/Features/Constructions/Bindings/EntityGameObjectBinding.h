#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::constructions {

// Makes its object known as the one that shows the entity.
class EntityGameObjectBinding : public NumericBinding {
 public:
  FIELDS(EntityGameObjectBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double entityId) override;
};

}  // namespace vantor::constructions
