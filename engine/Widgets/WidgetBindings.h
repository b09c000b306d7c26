#pragma once
#include "engine/Binding/TypedBindings.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// The common bindings between a context and a screen. Target defaults to the binding's own object.

// Sets the text of a label or text input. Several paths fill a pattern: Path="Level, MaxLevel" Format="{0} / {1}".
class TextBinding : public PathBinding {
 public:
  bool Localized = false;  // the values are localisation keys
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

// Enables or disables a widget and its children.
class InteractableBinding : public BooleanBinding {
 public:
  Ref<Widget> Target;
  FIELDS(InteractableBinding, BASE(BooleanBinding), Target)

 protected:
  void ApplyNewValue(bool value) override;
};

// Sets an image's picture. Format can build the name: "Icons/Squad/{0}".
class ImageBinding : public PathBinding {
 public:
  std::string Format;
  bool Optional = false;  // shows nothing if there is no such picture, as players can store any name for their flag
  FIELDS(ImageBinding, BASE(PathBinding), Format, Optional)

 protected:
  void Apply() override;
};

// Sets a widget's colour, from a colour value or a name in the style sheet.
class ColourBinding : public PathBinding {
 public:
  Ref<Widget> Target;
  FIELDS(ColourBinding, BASE(PathBinding), Target)

 protected:
  void Apply() override;
};

// Sets how far a progress bar, a ring or an image is filled.
class FillBinding : public BoundedBinding {
 public:
  FIELDS(FillBinding, BASE(BoundedBinding))

 protected:
  void ApplyNewCustomBoundsValue(double part) override { GetFill() = static_cast<float>(part); }
  float& GetFill();
};

// A two-way binding for a slider, toggle, popup list or text input.
class ValueBinding : public PathBinding {
 public:
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(ValueBinding, BASE(PathBinding))

 protected:
  void Apply() override;

 private:
  void OnEdited();
};

// Sets a popup list's entries from a collection or a list of strings.
class ChoicesBinding : public PathBinding {
 public:
  FIELDS(ChoicesBinding, BASE(PathBinding))

 protected:
  void Apply() override;
};

}  // namespace vantor::engine
