/*
 * Connects a value to a context property of exactly one type. Changes at the source pass through
 * OnChange and ApplyNewValue into Value, while input passes through ApplyInputValue to the first
 * source. Subclasses convert by overriding these two steps, as the boolean one does to invert.
 */
#pragma once
#include "game/Core/Vectors.h"
#include "game/UI/Bindings/GenericValueBinding.h"

namespace vantor::ui {

// Takes its value from the context, which must offer exactly this type.
template <class T>
class SimpleBinding : public GenericValueBinding<T> {
 public:
  T DefaultValue{};  // used while its path is unresolved
  FIELDS(SimpleBinding, BASE(GenericValueBinding<T>), DefaultValue)

 protected:
  // Only reports problems: a missing context or a mismatched type doesn't stop the binding. An
  // empty value gets no type warning.
  void Bind() override {
    PathBinding::Bind();
    if (this->GetSources().empty()) return;
    if (!this->GetSources().front()->HasContext())
      Console::Warn("No context found for path " + this->Path);
    else if (const auto value = this->GetValue(); value && !value.template Is<T>())
      Console::Warn("No property of type '" + TypeName<T>() + "' found at path '" + this->Path + "'.");
  }
  void OnChange() override {
    if (!ignoreValueChange) ApplyNewValue(this->GetValue().AsOr(DefaultValue));
  }

  virtual void ApplyNewValue(const T& value) { this->Value = value; }
  // Writes the player's input to the context, leaving this binding's own value unchanged.
  virtual void ApplyInputValue(const T& value) {
    if (this->GetSources().empty()) return;
    // SetValue may report the change back while it runs; with the flag set, OnChange ignores that.
    ignoreValueChange = true;
    Protect(*this, [&] { this->GetSources().front()->SetValue(value); });
    ignoreValueChange = false;
  }

 private:
  bool ignoreValueChange = false;
};

class SimpleBooleanBinding : public SimpleBinding<bool> {
 public:
  bool Invert = false;
  FIELDS(SimpleBooleanBinding, BASE(SimpleBinding<bool>), Invert)

 protected:
  // Inversion undoes itself, so both directions use the same test: with Invert on, true from the
  // context becomes false here, and an input of false is written back as true.
  void ApplyNewValue(const bool& value) override { SimpleBinding::ApplyNewValue(value != Invert); }
  void ApplyInputValue(const bool& value) override { SimpleBinding::ApplyInputValue(value != Invert); }
};

class SimpleIntBinding : public SimpleBinding<int> {};
class SimpleFloatBinding : public SimpleBinding<float> {};
class SimpleStringBinding : public SimpleBinding<std::string> {};
class SimpleVector2IBinding : public SimpleBinding<Vector2I> {};
class SimpleListStringBinding : public SimpleBinding<Ptr<List<std::string>>> {};

}  // namespace vantor::ui
