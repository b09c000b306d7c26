#pragma once
#include "engine/Binding/Texts.h"
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

class StringConstant : public GenericValueBinding<std::string> {
 public:
  std::string String;
  FIELDS(StringConstant, BASE(GenericValueBinding<std::string>), String)

 protected:
  void Bind() override { Value = String; }
};

// The text of a key.
class LocalizedStringFormatter : public DerivedValueBinding<std::string> {
 public:
  Ref<GenericValueBinding<std::string>> LocalizationKeyBinding;
  void OnLocalize() { OnInputChanged(); }
  FIELDS(LocalizedStringFormatter, BASE(GenericValueBinding<std::string>), LocalizationKeyBinding, OnLocalize)

 protected:
  Inputs GetInputs() const override { return {LocalizationKeyBinding}; }
  std::string Compute() const override { return Texts::Get(ValueOf(LocalizationKeyBinding)); }
};

// Formats the values at its paths with a pattern that is itself a bound value. Unresolved paths are skipped.
class StringFormatter : public DerivedValueBinding<std::string> {
 public:
  Ref<GenericValueBinding<std::string>> FormatStringBinding;
  FIELDS(StringFormatter, BASE(GenericValueBinding<std::string>), FormatStringBinding)

 protected:
  void OnChange() override { OnInputChanged(); }
  Inputs GetInputs() const override { return {FormatStringBinding}; }
  std::string Compute() const override;
};

}  // namespace vantor::ui
