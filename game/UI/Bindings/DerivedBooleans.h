/*
 * Booleans computed from other value bindings, so that a screen can combine conditions without
 * code of its own. In each class GetInputs names the bindings that Compute reads, and the two must
 * stay in step. Compute reads through ValueOf, so an unset input counts as its type's default
 * instead of failing.
 */
#pragma once
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

template <class T>
class AreEqualBinding : public DerivedValueBinding<bool> {
 public:
  Ref<GenericValueBinding<T>> FirstValue, SecondValue;
  FIELDS(AreEqualBinding, BASE(GenericValueBinding<bool>), FirstValue, SecondValue)

 protected:
  Inputs GetInputs() const override { return {FirstValue, SecondValue}; }
  bool Compute() const override { return ValueOf(FirstValue) == ValueOf(SecondValue); }
};
// Named classes without a template argument, which RegisterBindings can list.
class AreEqualBooleanBinding : public AreEqualBinding<bool> {};
class AreEqualIntBinding : public AreEqualBinding<int> {};

ENUM(LogicalType, And, Or);

class LogicalBooleanBinding : public DerivedValueBinding<bool> {
 public:
  std::vector<Ref<GenericValueBinding<bool>>> Bindings;
  LogicalType Type = LogicalType::And;
  FIELDS(LogicalBooleanBinding, BASE(GenericValueBinding<bool>), Bindings, Type)

 protected:
  Inputs GetInputs() const override { return {Bindings.begin(), Bindings.end()}; }
  // With no bindings, And gives true and Or gives false. An unset entry counts as false, so it
  // makes And false and leaves Or to the others.
  bool Compute() const override {
    return Type == LogicalType::And ? std::ranges::all_of(Bindings, &ValueOf<bool>) : std::ranges::any_of(Bindings, &ValueOf<bool>);
  }
};

class InvertFormatter : public DerivedValueBinding<bool> {
 public:
  Ref<GenericValueBinding<bool>> BooleanBinding;
  FIELDS(InvertFormatter, BASE(GenericValueBinding<bool>), BooleanBinding)

 protected:
  Inputs GetInputs() const override { return {BooleanBinding}; }
  // True for an unset binding, since that reads as false.
  bool Compute() const override { return !ValueOf(BooleanBinding); }
};

class IsStringEmptyBinding : public DerivedValueBinding<bool> {
 public:
  Ref<GenericValueBinding<std::string>> StringValue;
  FIELDS(IsStringEmptyBinding, BASE(GenericValueBinding<bool>), StringValue)

 protected:
  Inputs GetInputs() const override { return {StringValue}; }
  // Also true if StringValue is unset.
  bool Compute() const override { return ValueOf(StringValue).empty(); }
};

}  // namespace vantor::ui
