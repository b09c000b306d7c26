#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

class AttributeTable;

// The compact form of data files: values one after the other, each as its type says, numbers in little-endian order.
// The names of types stand only where a value could be of several.
class BinarySerializer {
 public:
  template <class T>
  static std::string Serialize(const T& value) {
    BinarySerializer serializer;
    serializer.Write(ValueTypeOf<T>(), &value);
    return serializer.bytes;
  }

 private:
  void Write(const ValueType& type, const void* field);
  void WriteItems(const ValueType& type, void* holder);
  void WriteRecord(const Object& record);
  void WriteTable(const AttributeTable& table);
  void WriteText(std::string_view text);
  void WriteCount(int32_t count) { bytes.append(reinterpret_cast<const char*>(&count), sizeof count); }

  std::string bytes;
};

// The bytes of a number, bool or vector, which are written as they are; 0 for everything else.
size_t GetPlainSize(const ValueType& type);
// The described fields of a class by name, which is their order in data files.
std::vector<const Member*> GetSortedFields(const TypeInfo& type);

}  // namespace vantor::core
