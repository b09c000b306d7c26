#pragma once
#include "engine/Binding/TypedBindings.h"
#include "engine/Scene/World.h"
#include "game/Camera/EnsureObjectVisibilityBehaviour.h"

namespace vantor::camera {

// Keeps its object in the camera's view while its value is true.
class FocusOnPositioning : public BooleanBinding {
 public:
  FIELDS(FocusOnPositioning, BASE(BooleanBinding))

 protected:
  void ApplyNewValue(bool isPositioned) override {
    if (isPositioned) cameraFocus = World::Find<EnsureObjectVisibilityBehaviour>();
    if (cameraFocus) cameraFocus->SetTarget(isPositioned ? &GetObject() : nullptr);
    if (!isPositioned) cameraFocus = nullptr;  // by now it may keep another object in view
  }

 private:
  Ref<EnsureObjectVisibilityBehaviour> cameraFocus;
};

}  // namespace vantor::camera
