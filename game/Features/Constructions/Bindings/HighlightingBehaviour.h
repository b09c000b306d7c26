#pragma once
#include "engine/Binding/TypedBindings.h"

namespace vantor::constructions {

// Makes all models below its object pulse in a colour while the value is true.
class HighlightingBehaviour : public BooleanBinding {
 public:
  glm::vec3 Color{1, 1, .6f};

  void OnUpdate() override;
  FIELDS(HighlightingBehaviour, BASE(BooleanBinding), Color)

 protected:
  void ApplyNewValue(bool value) override;

 private:
  void SetStrength(float strength) const;

  bool isOn = false;
};

// Colours all models below its object while the value is true.
class ColorizeRenderers : public BooleanBinding {
 public:
  glm::vec3 ColorTrue{0, 1, 0};
  glm::vec3 ColorFalse{1, 1, 1};
  FIELDS(ColorizeRenderers, BASE(BooleanBinding), ColorTrue, ColorFalse)

 protected:
  void ApplyNewValue(bool value) override;
};

}  // namespace vantor::constructions
