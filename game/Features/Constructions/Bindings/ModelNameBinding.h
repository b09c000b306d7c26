#pragma once
#include "engine/Binding/Binding.h"
#include "engine/Graphics/Model.h"

namespace vantor::constructions {

// Shows the model that the context names.
class ModelNameBinding : public PathBinding {
 public:
  FIELDS(ModelNameBinding, BASE(PathBinding))

 protected:
  void Apply() override { GetObject().GetOrAdd<Model>()->SetModelName(GetValue().AsOr(std::string())); }
};

}  // namespace vantor::constructions
