#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

// A type that data files can name, for fields that may hold any type.
struct DataType {
  using Fill = std::function<void(const ValueType& type, void* field)>;
  using See = std::function<void(const ValueType& type, const void* field)>;

  std::string Name;         // in files: "System.Int32"
  std::string NameInValue;  // as Value names it: "int"
  Value (*Make)(const Fill& fill);
  void (*Show)(const Value& value, const See& see);
};

// Numbers, texts, vectors, tables and simple lists are known; records and enumerations must be registered.
class DataTypes {
 public:
  template <class T>
  static void Register() {
    Add({NameOf(ValueTypeOf<T>()), NameInValue<T>(),
         [](const DataType::Fill& fill) {
           T held{};
           fill(ValueTypeOf<T>(), &held);
           return Value(held);
         },
         [](const Value& value, const DataType::See& see) {
           const auto held = value.As<T>();
           see(ValueTypeOf<T>(), &held);
         }});
  }

  // Registers an integer type that exists only in files. It is read as Wide.
  template <class Narrow, class Wide>
  static void RegisterNarrow(std::string name) {
    static const ValueType type = ValueTypeOf<Wide>();
    narrowSizes[&type] = sizeof(Narrow);
    Add({std::move(name), "", [](const DataType::Fill& fill) {
           Wide held = 0;
           fill(type, &held);
           return Value(static_cast<Wide>(static_cast<Narrow>(held)));
         }});
  }
  static size_t GetNarrowSize(const ValueType& type) { return narrowSizes.contains(&type) ? narrowSizes[&type] : 0; }

  static const DataType& Find(std::string name);  // throws for an unknown one
  static const DataType& Of(const Value& value);
  static std::string NameOf(const ValueType& type);
  // Runs read for a field. An error then names the field, so that the message leads to the damaged place.
  static void ReadField(const TypeInfo& record, const Member& field, const std::function<void()>& read);
  // Adds an element to a map, under the key produced by fillKey.
  static void* AddPair(const ValueType& map, void* holder, const DataType::Fill& fillKey);

 private:
  template <class T>
  static std::string NameInValue() {
    if constexpr (requires(T pointer) { pointer.Get(); })
      return TypeName<std::remove_pointer_t<decltype(T().Get())>>();
    else
      return Value(T()).GetTypeName();
  }
  static void Add(DataType type);

  static inline std::map<const ValueType*, size_t> narrowSizes;  // bytes in a binary file
};

}  // namespace vantor::core
