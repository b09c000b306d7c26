#pragma once
#include "engine/Binding/CommandBinding.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/PopupList.h"
#include "engine/Widgets/WidgetBindings.h"
#include "game/UI/Bindings/PositionTweens.h"
#include "game/UI/Bindings/WidgetEffects.h"

namespace vantor::ui {

// More bindings between a context and a screen. The target defaults to the binding's own object.

class FontSizeBinding : public NumericBinding {
 public:
  Ref<Label> Target;
  FIELDS(FontSizeBinding, BASE(NumericBinding), Target)

 protected:
  void ApplyNewValue(double value) override;
};

class AlphaPerSecondBinding : public NumericBinding {
 public:
  Ref<UIFadeWidget> Target;
  FIELDS(AlphaPerSecondBinding, BASE(NumericBinding), Target)

 protected:
  void ApplyNewValue(double value) override;
};

// Shows an indicator until a progress value reaches 1, and the result from then on.
class WaitProgressBinding : public NumericBinding {
 public:
  Ref<SceneObject> ProgressIndicator, Target;
  FIELDS(WaitProgressBinding, BASE(NumericBinding), ProgressIndicator, Target)

 protected:
  void ApplyNewValue(double value) override;
};

class PercentageBinding : public BoundedBinding {
 public:
  std::string Format = "{0:F0}";
  Ref<Label> Target;
  FIELDS(PercentageBinding, BASE(BoundedBinding), Format, Target)

 protected:
  void ApplyNewCustomBoundsValue(double part) override;
};

// Fills a bar smoothly up to each new value.
class SmoothSliderBinding : public FillBinding {
 public:
  float Step = 1;  // whole transitions per second
  void OnUpdate() override;
  FIELDS(SmoothSliderBinding, BASE(FillBinding), Step)

 protected:
  void ApplyNewCustomBoundsValue(double part) override;

 private:
  float targetValue = 0, delta = 0;  // the change per second, 0 at rest
};

// Enlarges its object for a moment whenever a number changes.
class ScaleOnChangeBinding : public NumericBinding {
 public:
  float ScaleFactor = 2;
  float TweenDuration = 1;
  FIELDS(ScaleOnChangeBinding, BASE(NumericBinding), ScaleFactor, TweenDuration)

 protected:
  void ApplyNewValue(double) override;

 private:
  Routine StartTween();
  std::optional<float> originalScale;
};

// Shows the text of a content file.
class TextFileContentBinding : public TextBinding {
 public:
  FIELDS(TextFileContentBinding, BASE(TextBinding))

 protected:
  void ApplyNewValue(const std::string& path) override;
};

class TweenOnTextChangeBinding : public TextBinding {
 public:
  bool IgnoreEmptyStrings = false;
  Ref<SceneObject> Target;
  TweenMode Tween = TweenMode::In;
  FIELDS(TweenOnTextChangeBinding, BASE(TextBinding), IgnoreEmptyStrings, Target, Tween)

 protected:
  void ApplyNewValue(const std::string& text) override;
};

class BooleanProperty : public Object {
 public:
  std::string Path;
  bool Invert = false;
  FIELDS(BooleanProperty, Path, Invert)
};

// Switches an object on while all properties are true; each can be inverted.
class ActiveMultiBinding : public ActiveBinding {
 public:
  std::vector<BooleanProperty> Properties;
  bool DefaultValue = false;  // used for a missing property
  FIELDS(ActiveMultiBinding, BASE(ActiveBinding), Properties, DefaultValue)

 protected:
  void Bind() override;
  void OnChange() override;
};

// Calls a command with the text that the player chose in a popup list.
class PopupListChangeCommand : public CommandBinding {
 public:
  Ref<PopupList> Popup;
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(PopupListChangeCommand, BASE(CommandBinding), Popup)

 private:
  void OnPopupChange();
};

}  // namespace vantor::ui
