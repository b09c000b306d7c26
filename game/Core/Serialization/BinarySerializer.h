#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

class AttributeTable;

// The compact data file format: values in sequence, with little-endian numbers. Type names are only written where the type is not known
// statically.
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

// The size of a number, bool or vector, which are written as raw bytes; 0 for other types.
size_t GetPlainSize(const ValueType& type);
// A class's described fields sorted by name, which is their order in data files.
std::vector<const Member*> GetSortedFields(const TypeInfo& type);

}  // namespace vantor::core
