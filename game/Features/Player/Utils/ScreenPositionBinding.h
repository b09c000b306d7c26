#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::player {

// Sets its object's position from the context, in screen pixels.
class ScreenPositionBinding : public PathBinding {
 public:
  FIELDS(ScreenPositionBinding, BASE(PathBinding))

 protected:
  void Apply() override {
    const auto position = GetValue().AsOr(glm::vec3(0));
    GetObject().SetLocalPosition({position.x, position.y, 0});
  }
};

}  // namespace vantor::player
