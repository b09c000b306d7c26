/*
 * Builds a formatted copy of a bound list. Compute passes each item through ItemFormatter and
 * converts the result to the output type, keeping order and length; the input list is not changed.
 */
#pragma once
#include "engine/Binding/Texts.h"
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

// Turns one value into another.
class Formatter : public Behaviour {
 public:
  virtual Value Format(const Value& value) const = 0;
};

class LocalizationFormatter : public Formatter {
 public:
  Value Format(const Value& value) const override { return Texts::Get(value.ToText()); }
  FIELDS(LocalizationFormatter, BASE(Formatter))
};

// A new list with each item formatted.
template <class In, class Out = In>
class ListFormatter : public DerivedValueBinding<Ptr<List<Out>>> {
 public:
  Ref<GenericValueBinding<Ptr<List<In>>>> InputList;
  Ref<Formatter> ItemFormatter;
  // Formatted texts can depend on the language while the input list stays the same, so this
  // reports a change by hand. The base depends on the template arguments, hence this->.
  void OnLocalize() { this->OnInputChanged(); }
  FIELDS(ListFormatter, BASE(GenericValueBinding<Ptr<List<Out>>>), InputList, ItemFormatter, OnLocalize)

 protected:
  typename ListFormatter::Inputs GetInputs() const override { return {InputList}; }
  Ptr<List<Out>> Compute() const override {
    const auto input = ValueOf(InputList);
    // No list gives null, but an empty list gives a new empty one.
    if (!input) return nullptr;
    auto output = New<List<Out>>();
    for (const auto& item : *input) output->push_back(ItemFormatter->Format(item).template As<Out>());
    return output;
  }
};
class ListStringStringFormatter : public ListFormatter<std::string> {};

}  // namespace vantor::ui
