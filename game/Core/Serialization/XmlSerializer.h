#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

// Values as XML, for data files that people edit: a record has one element for each field that is not empty, a list one for each item.
// The pairs of a table name the types of their key and value.
class XmlSerializer {
 public:
  template <class T>
  static std::string Serialize(const std::string& rootName, const T& value) {
    return Write(rootName, ValueTypeOf<T>(), &value);
  }
  // Throws an Error if the text is not XML, has a different root or does not match the type.
  template <class T>
  static T Deserialize(const std::string& rootName, std::string_view text) {
    T value{};
    Read(rootName, text, ValueTypeOf<T>(), &value);
    return value;
  }

 private:
  static std::string Write(const std::string& rootName, const ValueType& type, const void* value);
  static void Read(const std::string& rootName, std::string_view text, const ValueType& type, void* value);
};

}  // namespace vantor::core
