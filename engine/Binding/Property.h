#pragma once
#include "engine/Core/Delegate.h"
#include "engine/Core/ValueType.h"

namespace vantor::engine {

// An observable value in a context.
class PropertyBase {
 public:
  virtual ~PropertyBase() = default;
  virtual Value GetValue() const = 0;
  virtual void SetValue(const Value& value) = 0;  // throws if the value has the wrong type
  virtual const ValueType& GetValueType() const = 0;

  Event<> Changed;
};

// Reads and writes like the value itself, and notifies listeners when it changes.
template <class T>
class Property : public PropertyBase {
 public:
  Property() = default;
  Property(T value) : value(std::move(value)) {}
  Property(const Property&) = delete;

  const T& Get() const { return value; }
  operator const T&() const { return value; }
  const T& operator->() const
    requires requires(T held) { held.operator->(); }
  {
    return value;
  }

  void Set(T changed) {
    if (value == changed) return;
    value = std::move(changed);
    Changed();
  }
  Property& operator=(T changed) {
    Set(std::move(changed));
    return *this;
  }
  Property& operator=(const Property& other) { return *this = other.value; }
  // Notifies the listeners without a new value, for when the object it holds has changed internally.
  void Refresh() { Changed(); }

  Value GetValue() const override { return Value(value); }
  void SetValue(const Value& changed) override {
    if constexpr (std::is_same_v<T, Value>)
      Set(changed);
    else
      Set(changed.IsNone() ? T() : changed.As<T>());
  }
  const ValueType& GetValueType() const override { return ValueTypeOf<T>(); }

 private:
  T value{};
};

// The most common instantiations are compiled once.
extern template class Property<bool>;
extern template class Property<int>;
extern template class Property<float>;
extern template class Property<std::string>;

}  // namespace vantor::engine
