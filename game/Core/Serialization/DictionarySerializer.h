#pragma once
#include <nlohmann/json.hpp>

#include "engine/Core/Core.h"

namespace vantor::core {

// Serialises values as a tree of dictionaries with numbers, strings and bools as leaves. Lists and maps record their item type, and an
// untyped value records its own if the leaf is ambiguous: {"value": 3, "type": "System.Int64"}.
class DictionarySerializer {
 public:
  using Data = nlohmann::json;

  template <class T>
  static Data Serialize(const T& value) {
    return Write(ValueTypeOf<T>(), &value);
  }
  template <class T>
  static T Deserialize(const Data& data) {
    T value{};
    Read(data, ValueTypeOf<T>(), &value);
    return value;
  }

 private:
  static Data Write(const ValueType& type, const void* field);
  static Data WriteOpen(const Value& value);
  static Data WriteRecord(const Object& record);
  static void Read(const Data& data, const ValueType& type, void* field);
  static Value ReadOpen(const Data& data);
  static void ReadRecord(const Data& data, Object& record);
};

}  // namespace vantor::core
