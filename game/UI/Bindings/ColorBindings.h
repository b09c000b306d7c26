#pragma once
#include "engine/Widgets/WidgetBindings.h"

namespace vantor::ui {

// Colour bindings. The target defaults to the widget on the binding's own object.

class ConditionalColorBinding : public BooleanBinding {
 public:
  glm::vec4 ColorIfFalse{1}, ColorIfTrue{1};
  Ref<Widget> Target;
  FIELDS(ConditionalColorBinding, BASE(BooleanBinding), ColorIfFalse, ColorIfTrue, Target)

 protected:
  void ApplyNewValue(bool value) override;
};

// Without targets it colours every widget on and below its object. False restores their original colours.
class HighlightColorBinding : public BooleanBinding {
 public:
  glm::vec4 HighlightColor{1};
  std::vector<Ref<Widget>> Targets;
  FIELDS(HighlightColorBinding, BASE(BooleanBinding), HighlightColor, Targets)

 protected:
  void ApplyNewValue(bool value) override;

 private:
  std::vector<glm::vec4> initialColors;
};

// Colours a widget for a while when a text changes.
class HighlightColorTextBinding : public TextBinding {
 public:
  std::vector<std::string> IgnoredValues;
  glm::vec4 NewColor{1};
  float NewColorDuration = 0;
  Ref<Widget> Target;
  void OnUpdate() override;
  FIELDS(HighlightColorTextBinding, BASE(TextBinding), IgnoredValues, NewColor, NewColorDuration, Target)

 protected:
  void ApplyNewValue(const std::string& text) override;

 private:
  std::optional<glm::vec4> initialColor;
  float newColorDurationRemaining = -1;
};

// Brightens a widget for a moment whenever a number changes.
class LightUpOnChangeBinding : public NumericBinding {
 public:
  float ColorFactor = .2f;  // how much lighter
  float TweenDuration = .2f;
  Ref<Widget> Target;
  FIELDS(LightUpOnChangeBinding, BASE(NumericBinding), ColorFactor, TweenDuration, Target)

 protected:
  void ApplyNewValue(double) override;

 private:
  Routine StartTween();
  std::optional<glm::vec4> originalColor;
};

}  // namespace vantor::ui
