#pragma once
#include "engine/Binding/TypedBindings.h"
#include "engine/Widgets/Widget.h"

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

// The name of a picture in an image. Format puts it together: "Icons/Squad/{0}".
class ImageBinding : public PathBinding {
 public:
  std::string Format;
  FIELDS(ImageBinding, BASE(PathBinding), Format)

 protected:
  void Apply() override;
};

// A widget's colour: a colour, or the name of one in the style sheet.
class ColourBinding : public PathBinding {
 public:
  Ref<Widget> Target;
  FIELDS(ColourBinding, BASE(PathBinding), Target)

 protected:
  void Apply() override;
};

// How far a progress bar, a ring or an image is filled.
class FillBinding : public BoundedBinding {
 public:
  FIELDS(FillBinding, BASE(BoundedBinding))

 protected:
  void ApplyNewCustomBoundsValue(double part) override;
};

// What the player enters in a slider, toggle, popup list or field, both ways.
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

// What a popup list offers: a collection or a list of texts.
class ChoicesBinding : public PathBinding {
 public:
  FIELDS(ChoicesBinding, BASE(PathBinding))

 protected:
  void Apply() override;
};

}  // namespace vantor::engine
