#pragma once
#include "engine/Binding/TypedBindings.h"
#include "engine/Widgets/Label.h"

namespace vantor::engine {

// The common ties between a context and a screen. Without a Target they mean their own object.

// A text in a label or a field. Several paths fill a pattern: Path="Level, MaxLevel" Format="{0} / {1}".
class TextBinding : public PathBinding {
 public:
  bool Localized = false;  // the values are keys of texts
  std::string Format;
  std::string FormatKey;  // the pattern is a localised text

  void OnLocalize() { OnChange(); }
  FIELDS(TextBinding, BASE(PathBinding), Localized, Format, FormatKey, OnLocalize)

 protected:
  void Apply() override;
  virtual void ApplyNewValue(const std::string& text);
};

// Switches an object on and off.
class ActiveBinding : public BooleanBinding {
 public:
  Ref<SceneObject> Target;
  FIELDS(ActiveBinding, BASE(BooleanBinding), Target)

 protected:
  void ApplyNewValue(bool value) override;
};

// Lets a widget and all inside it be used or not.
class InteractableBinding : public BooleanBinding {
 public:
  Ref<Widget> Target;
  FIELDS(InteractableBinding, BASE(BooleanBinding), Target)

 protected:
  void ApplyNewValue(bool value) override;
};

}  // namespace vantor::engine
